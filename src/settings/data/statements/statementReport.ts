import { formatIsoDate, formatIsoDateUtc, isValidDateRange } from '@/ui/format/isoDate'
import { latestDay } from '@/ui/sheets/pickers/dayBounds'

/** The export formats of the tax tools. */
export const STATEMENT_REPORT_FORMATS = ['koinly', 'cointracking', 'coinledger'] as const
export type StatementReportFormat = (typeof STATEMENT_REPORT_FORMATS)[number]

/** Days are calendar days, "2026-03-05"; both ends belong to the period. */
export type StatementPeriod =
  | { kind: 'all_time' }
  /** The year that was chosen: another one may have begun since. */
  | { kind: 'tax_year'; year?: number }
  | { kind: 'custom_period'; dateFrom: string; dateTo: string }

export interface StatementReport {
  content: string
  filename: string
}

type ReportRequest = Partial<Record<'date_from' | 'date_to', string>>

/** The server ends a report with it when producing the rest has failed. */
export const REPORT_ERROR_TOKEN = 'REPORT_ERROR'

export const isValidCustomPeriod = isValidDateRange

/** Up to now. The server counts in days of universal time, of which the next has begun on an American evening. */
export function getDefaultCustomPeriodRange(now = new Date()) {
  const today = formatIsoDate(now)
  return { dateFrom: `${now.getFullYear()}-01-01`, dateTo: latestDay(today, formatIsoDateUtc(now)) ?? today }
}

export function buildReportRequestBody(period: StatementPeriod, now = new Date()): ReportRequest {
  switch (period.kind) {
    case 'all_time':
      return {}
    case 'tax_year': {
      const { year = now.getFullYear() } = period
      return { date_from: `${year}-01-01`, date_to: `${year}-12-31` }
    }
    case 'custom_period':
      if (!isValidCustomPeriod(period.dateFrom, period.dateTo)) {
        throw new Error('Invalid custom period: start must be <= end')
      }
      return { date_from: period.dateFrom, date_to: period.dateTo }
  }
}

/** A header's value whatever the case of its name; the first one of a list. */
export function getHeaderValue(headers: object | null | undefined, name: string): string | null {
  const wanted = name.toLowerCase()
  const [, value] = Object.entries(headers ?? {}).find(([key]) => key.toLowerCase() === wanted) ?? []
  const first: unknown = Array.isArray(value) ? value[0] : value
  return first === undefined || first === null ? null : String(first)
}

export function normalizeMediaType(contentType: string | null | undefined): string {
  return (contentType ?? '').split(';', 1).join('').trim().toLowerCase()
}

export function isCsvContentType(contentType: string | null | undefined): boolean {
  return normalizeMediaType(contentType) === 'text/csv'
}

export function isJsonContentType(contentType: string | null | undefined): boolean {
  const type = normalizeMediaType(contentType)
  return type === 'application/json' || type.endsWith('+json')
}

/** A report stays the text that it is; the refusal of one becomes a record, so that its code can be read. */
export function parseWalletReportResponseData(
  body: unknown,
  status: number | undefined,
  contentType: string | null,
): unknown {
  if (typeof body !== 'string' || isCsvContentType(contentType)) return body
  if (!isJsonContentType(contentType)) {
    const succeeded = status !== undefined && status >= 200 && status < 300
    if (succeeded || (status === undefined && !/^\s*[{[]/.test(body))) return body
  }
  try {
    return JSON.parse(body)
  } catch {
    return body
  }
}

export function containsReportErrorMarker(text: string): boolean {
  return text.replace(/[\r\n]+$/, '').endsWith(REPORT_ERROR_TOKEN)
}

export function assertValidReportCsv(body: unknown): asserts body is string {
  if (typeof body !== 'string') throw new Error('Statement report body is not text')
  if (containsReportErrorMarker(body)) throw new Error('Statement report stream failed')
}

export function parseContentDispositionFilename(value: string | null | undefined): string | null {
  const extended = /filename\*\s*=\s*utf-8''([^;]*)/i
    .exec(value ?? '')?.[1]
    ?.trim()
    .replace(/^"|"$/g, '')
  if (extended) {
    try {
      return decodeURIComponent(extended)
    } catch {
      return extended
    }
  }
  return /filename\s*=\s*("?)([^";]+)\1/i.exec(value ?? '')?.[2]?.trim() ?? null
}

/** The name becomes a path on the phone: nothing in it may lead elsewhere. */
export function isSafeReportFilename(name: string): boolean {
  return /^(?!\.)[\w.@-]{1,128}\.csv$/i.test(name) && !name.includes('..')
}

export function defaultReportFilename(format: string): string {
  return `${format}_report.csv`
}

export function resolveReportFilename(format: string, contentDisposition: string | null | undefined): string {
  const name = parseContentDispositionFilename(contentDisposition)
  return name && isSafeReportFilename(name) ? name : defaultReportFilename(format)
}
