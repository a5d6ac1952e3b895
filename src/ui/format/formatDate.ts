import { i18n } from '@/i18n/i18n'
import { getLanguageCode, languageOf } from '@/i18n/languages'

import { parseIsoDateLocal } from './isoDate'

/** Milliseconds since 1970, a date-time of the server, a calendar day or a date. */
export type DateInput = number | string | Date | null | undefined

const MISSING = '-'

const time = { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' } as const
const monthAndDay = { month: 'short', day: 'numeric' } as const
const fullDate = { year: 'numeric', ...monthAndDay } as const

// Every formatter takes the locale last. A component gives the one of `useLocale`, so that its dates change with
// the language: the React Compiler keeps what a call gave while its arguments stay the same.

export function formatTime(value: DateInput, locale?: string): string {
  return format(value, time, locale)
}

export function formatMonthWithDay(value: DateInput, locale?: string): string {
  return format(value, monthAndDay, locale)
}

export function formatMonthDayYear(value: DateInput, locale?: string): string {
  return format(value, fullDate, locale)
}

/** "5 Mar 2024"; a language that begins with the year keeps its own order. */
export function formatDayMonthShortYear(value: DateInput, locale: string = i18n.locale): string {
  const date = read(value)
  if (!date || languageOf(locale)?.yearFirst) return format(date, fullDate, locale)
  const parts = formatter(fullDate, locale).formatToParts(date)
  return ['day', 'month', 'year']
    .map((type) => parts.find((part) => part.type === type)?.value ?? '')
    .join(' ')
}

export function formatMaturityDate(value: DateInput, locale: string = i18n.locale): string {
  const dayFirst = getLanguageCode(locale) === 'en' ? 'en-GB' : locale
  return format(value, { ...fullDate, day: '2-digit' }, dayFirst)
}

export function formatDate(value: DateInput, locale?: string): string {
  return format(value, { ...fullDate, ...time }, locale)
}

export function formatDateDdMmYyyy(value: DateInput, locale: string = i18n.locale): string {
  const date = read(value)
  if (!date) return MISSING
  if (languageOf(locale)?.yearFirst) {
    return format(date, { year: 'numeric', month: '2-digit', day: '2-digit' }, locale)
  }
  const [day, month] = [date.getDate(), date.getMonth() + 1].map((part) => String(part).padStart(2, '0'))
  return `${day}.${month}.${date.getFullYear()}`
}

export function formatWeekdayNarrow(value: DateInput, locale?: string): string {
  return format(value, { weekday: 'narrow' }, locale)
}

export function formatMonthShort(value: DateInput, locale?: string): string {
  return format(value, { month: 'short' }, locale)
}

export function formatMonthShortWithYear(value: DateInput, locale?: string): string {
  return format(value, { year: 'numeric', month: 'short' }, locale)
}

function format(value: DateInput, fields: Intl.DateTimeFormatOptions, locale?: string): string {
  const date = read(value)
  return date ? formatter(fields, locale).format(date) : MISSING
}

/** A calendar day is that day everywhere: it is not shifted by the time zone. */
function read(value: DateInput): Date | null {
  if (value === null || value === undefined || value === '') return null
  const date = (typeof value === 'string' && parseIsoDateLocal(value)) || new Date(value)
  return Number.isNaN(date.getTime()) ? null : date
}

const formatters = new Map<string, Intl.DateTimeFormat>()

/** Kept, since making one takes long on a phone; a traveller's new time zone asks for another. */
function formatter(fields: Intl.DateTimeFormatOptions, locale: string = i18n.locale): Intl.DateTimeFormat {
  const key = JSON.stringify([locale, new Date().getTimezoneOffset(), fields])
  const known = formatters.get(key) ?? new Intl.DateTimeFormat(locale || 'en', fields)
  formatters.set(key, known)
  return known
}
