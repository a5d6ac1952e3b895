/**
 * Calendar days as text, "2024-03-05". All fields have a fixed width, so that comparing two texts compares
 * the days.
 */
const dayForm = /^(\d{4})-(\d{2})-(\d{2})$/

function partsOf(text: string | null | undefined) {
  const [, year, month, day] = dayForm.exec(text ?? '') ?? []
  return [Number(year), Number(month) - 1, Number(day)] as const
}

function write(year: number, month: number, day: number): string {
  return [String(year).padStart(4, '0'), month + 1, day]
    .map((part) => String(part).padStart(2, '0'))
    .join('-')
}

/** Null for a text that names no real day. */
export function parseIsoDateLocal(text: string | null | undefined): Date | null {
  const date = new Date(...partsOf(text))
  return formatIsoDate(date) === text ? date : null
}

export function parseIsoDateUtc(text: string | null | undefined): Date | null {
  return parseIsoDateLocal(text) && new Date(Date.UTC(...partsOf(text)))
}

export function isIsoDateString(text: string | null | undefined): text is string {
  return parseIsoDateLocal(text) !== null
}

export function formatIsoDate(date: Date): string {
  return write(date.getFullYear(), date.getMonth(), date.getDate())
}

export function formatIsoDateUtc(date: Date): string {
  return write(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate())
}

export function isValidDateRange(from: string | null | undefined, to: string | null | undefined): boolean {
  return isIsoDateString(from) && isIsoDateString(to) && from <= to
}

/** An absent or empty bound is none; a malformed one lets nothing pass. */
export function isDateRangeWithinBounds(
  { from, to }: { from?: string | null; to?: string | null },
  minimum?: string | null,
  maximum?: string | null,
): boolean {
  return (
    isValidDateRange(from, to) &&
    (!minimum || isValidDateRange(minimum, from)) &&
    (!maximum || isValidDateRange(to, maximum))
  )
}

export interface DatePickerClockAdapter {
  parseValue(text: string | null | undefined): Date | null
  parseBound(text: string | null | undefined): Date | null
  formatValue(date: Date): string
}

/** How a date picker's instants read as days. Value and bounds go by one clock, or the last day would be lost. */
export function getDatePickerClockAdapter(useUtc: boolean): DatePickerClockAdapter {
  const parse = useUtc ? parseIsoDateUtc : parseIsoDateLocal
  return { parseValue: parse, parseBound: parse, formatValue: useUtc ? formatIsoDateUtc : formatIsoDate }
}

export function localDateToUtcDayISOString(date: Date): string {
  return new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate())).toISOString()
}

/** The day of `utcDate` at the time of day of `baseDate`. */
export function utcDayToLocalDate(utcDate: Date, baseDate: Date): Date {
  const date = new Date(baseDate)
  date.setFullYear(utcDate.getUTCFullYear(), utcDate.getUTCMonth(), utcDate.getUTCDate())
  return date
}
