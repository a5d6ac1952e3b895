/*
 * Checks the members of a request against a table of readers and gives them back typed. A reader
 * takes a raw value, its name and the terms, and either returns the value to use or throws a
 * `Refusal` that names the field. Plain readers come from one factory; wrappers such as `listOf`
 * take another reader and hand name and terms on to it. `readFields` runs a whole table, and
 * `record` calls it again for nested records.
 */
import { isRecord } from './merge.ts'
import { Refusal } from './refusal.ts'
import { type Decimal, parseDecimal } from '../world/money.ts'
import type { Terms } from '../world/state.ts'

/** Reads one member of a request; refuses what isn't as it should be. */
export type Reader<T> = (value: unknown, name: string, terms: Terms) => T
export type Fields = Record<string, Reader<unknown>>
export type Values<F extends Fields> = { [K in keyof F]: ReturnType<F[K]> }

const refuse = (field: string) => new Refusal('field_validation_error', { field })

const reader =
  <T>(accepts: (value: unknown) => value is T): Reader<T> =>
  (value, name) => {
    if (!accepts(value)) throw refuse(name)
    return value
  }

export const text = reader((value): value is string => typeof value === 'string')
export const flag = reader((value): value is boolean => typeof value === 'boolean')
export const number = reader((value): value is number => typeof value === 'number')
/**
 * Nothing is converted: "5" is refused like 1.5, NaN and -1, while 0 passes.
 */
export const count = reader((value): value is number => Number.isInteger(value) && Number(value) >= 0)
export const sixDigits = reader(
  (value): value is string => typeof value === 'string' && /^\d{6}$/.test(value),
)

export const anything: Reader<unknown> = (value) => value

export const optional =
  <T>(read: Reader<T>): Reader<T | undefined> =>
  (value, name, terms) =>
    value === undefined ? undefined : read(value, name, terms)

/**
 * Lets only null through. A missing member is undefined and still goes to the inner reader.
 */
export const nullable =
  <T>(read: Reader<T>): Reader<T | null> =>
  (value, name, terms) =>
    value === null ? null : read(value, name, terms)

export const oneOf = <const T extends string | number>(...choices: T[]): Reader<T> =>
  reader((value): value is T => choices.some((choice) => choice === value))

/**
 * A faulty item is refused under the name of the list, without its index. An empty list passes.
 */
export const listOf =
  <T>(read: Reader<T>): Reader<T[]> =>
  (value, name, terms) => {
    if (!Array.isArray(value)) throw refuse(name)
    return value.map((item) => read(item, name, terms))
  }

/**
 * A fault inside is reported under the inner member's name alone, with no path from the outer
 * record.
 */
export const record =
  <F extends Fields>(fields: F): Reader<Values<F>> =>
  (value, name, terms) => {
    if (!isRecord(value)) throw refuse(name)
    return readFields(fields, value, terms)
  }

/** An asset code in any case, given on in upper case. */
export const asset: Reader<string> = (value, name, terms) => {
  const code = text(value, name, terms).toUpperCase()
  if (!Object.hasOwn(terms.assets, code))
    throw new Refusal('unknown_currency', { field: name, params: { currency: code } })
  return code
}

export const amount: Reader<Decimal> = (value, name, terms) => {
  const parsed = parseDecimal(text(value, name, terms))
  // If parsing yields nothing, `?.` gives undefined, so unreadable text is refused with the same
  // code as 0 or -1.
  if (!parsed?.greaterThan(0)) throw new Refusal('positive_decimal', { field: name })
  return parsed
}

/** A whole number from 1, as it stands in an address. */
export const pageNumber: Reader<number> = (value, name) => {
  // At most nine digits and no leading zero: "12" gives 12, but "0" and "01" are refused.
  if (typeof value !== 'string' || !/^[1-9]\d{0,8}$/.test(value)) throw refuse(name)
  return Number(value)
}

export function readFields<F extends Fields>(
  fields: F,
  values: Record<string, unknown>,
  terms: Terms,
): Values<F> {
  // Walks the table and not the values, so undeclared members are dropped and a missing one
  // reaches its reader as undefined. The first refusal ends the reading.
  const read = Object.entries(fields).map(([name, reader]) => [name, reader(values[name], name, terms)])
  return Object.fromEntries(read) as Values<F>
}
