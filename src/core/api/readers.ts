import { isNumeric, toDecimal } from '../decimal'
import { UnknownError } from '../errors'
import { isWebAddress } from '../links/isWebAddress'

const unreadable = Symbol('unreadable')

/**
 * Checks a value that comes from outside. A record is described once, which gives both its type and its check:
 *
 *     const position = record({ id: identifier, balance: money, apy: nullable(decimal) })
 *     export type Position = Read<typeof position>
 *
 *     readResult(record({ list: list(position) }), await this.doPost('positions'))
 */
export type Reader<Value> = (value: unknown) => Value | typeof unreadable

export type Read<Described extends Reader<unknown>> = Exclude<ReturnType<Described>, typeof unreadable>

/** An answer that lacks what its description demands is a failed request. */
export function read<Value>(reader: Reader<Value>, answer: unknown): Value {
  const value = reader(answer)
  if (value === unreadable) throw new UnknownError()
  return value
}

/** The same for the families whose answers stand in the member `result`. */
export function readResult<Value>(reader: Reader<Value>, answer: unknown): Value {
  return read(reader, isRecord(answer) ? answer.result : undefined)
}

/** For what may simply be absent: a stored value, a route parameter. */
export function tryRead<Value>(reader: Reader<Value>, value: unknown): Value | undefined {
  const result = reader(value)
  return result === unreadable ? undefined : result
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value)
}

function where<Value>(test: (value: unknown) => value is Value): Reader<Value> {
  return (value) => (test(value) ? value : unreadable)
}

/** Goes on with what a reader gave; `undefined` says that it is unreadable after all. */
export function mapped<From, To>(reader: Reader<From>, convert: (value: From) => To | undefined): Reader<To> {
  return (value) => {
    const from = reader(value)
    const to = from === unreadable ? undefined : convert(from)
    return to === undefined ? unreadable : to
  }
}

export const text = where((value) => typeof value === 'string')

export const filledText = mapped(text, (value) => value || undefined)

/** A page that the app opens. */
export const webAddress = mapped(text, (value) => (isWebAddress(value) ? value : undefined))

export const flag = where((value) => typeof value === 'boolean')

/** An amount, a price or a rate, sent as text or as a number: text in plain digits. */
export const decimal: Reader<string> = (value) => {
  if (typeof value === 'string' && /^-?\d+(\.\d+)?$/.test(value)) return value
  return isNumeric(value) && toDecimal(value).isFinite() ? toDecimal(value).toFixed() : unreadable
}

/** A count, a position or a duration; never money. */
export const number = mapped(decimal, Number)

/** Text that names a record; some families count theirs in numbers. */
export const identifier: Reader<string> = (value) =>
  Number.isSafeInteger(value) ? String(value) : filledText(value)

/** A day or a moment, kept as it was written. */
export const time = mapped(text, (value) =>
  /^\d{4}-\d\d-\d\d/.test(value) && !Number.isNaN(Date.parse(value.slice(0, 10))) ? value : undefined,
)

/** Anything that is there: the `result` of a request of which only the success matters. */
export const present: Reader<NonNullable<unknown>> = (value) => value ?? unreadable

export function oneOf<const Choice extends string | number>(choices: readonly Choice[]): Reader<Choice> {
  return (value) => choices.find((choice) => choice === value) ?? unreadable
}

/** Missing or unreadable, the value is the one given. */
export function orElse<Value>(reader: Reader<Value>, otherwise: NoInfer<Value>): Reader<Value> {
  return (value) => {
    const result = reader(value)
    return result === unreadable ? otherwise : result
  }
}

export const textOrEmpty = orElse(text, '')

export function nullable<Value>(reader: Reader<Value>): Reader<Value | null> {
  return orElse<Value | null>(reader, null)
}

export function optional<Value>(reader: Reader<Value>): Reader<Value | undefined> {
  return orElse<Value | undefined>(reader, undefined)
}

/** Items that can't be read are left out. */
export function list<Item>(item: Reader<Item>): Reader<Item[]> {
  return (value) =>
    Array.isArray(value) ? value.map(item).filter((one): one is Item => one !== unreadable) : unreadable
}

/** A list that would say something false without one of its items, as the collateral of a loan would. */
export function wholeList<Item>(item: Reader<Item>): Reader<Item[]> {
  return (value) => {
    const items = list(item)(value)
    return Array.isArray(value) && items !== unreadable && items.length === value.length ? items : unreadable
  }
}

/** Entries by any name; those that can't be read are left out. */
export function dictionary<Entry>(entry: Reader<Entry>): Reader<Record<string, Entry>> {
  return (value) => {
    if (!isRecord(value)) return unreadable
    const entries = Object.entries(value).map(([name, one]) => [name, entry(one)])
    return Object.fromEntries(entries.filter(([, one]) => one !== unreadable))
  }
}

type Members = Record<string, Reader<unknown>>
type OptionalName<M extends Members> = { [K in keyof M]: undefined extends Read<M[K]> ? K : never }[keyof M]
type Flat<Type> = { [K in keyof Type]: Type[K] } & {}
type RecordOf<M extends Members> = Flat<
  { [K in Exclude<keyof M, OptionalName<M>>]: Read<M[K]> } & { [K in OptionalName<M>]?: Read<M[K]> }
>

/** Keeps the members that are described and no others. One that can't be read makes the record unreadable. */
export function record<M extends Members>(members: M): Reader<RecordOf<M>> {
  const described = Object.entries(members)
  return (value) => {
    if (!isRecord(value)) return unreadable
    const result: Record<string, unknown> = {}
    for (const [name, reader] of described) {
      const member = reader(value[name])
      if (member === unreadable) return unreadable
      if (member !== undefined) result[name] = member
    }
    return result as RecordOf<M>
  }
}

/** A value written as JSON text. */
export function json<Value>(reader: Reader<Value>): Reader<Value> {
  return (value) => {
    try {
      return typeof value === 'string' ? reader(JSON.parse(value)) : unreadable
    } catch {
      return unreadable
    }
  }
}

export const money = record({ asset: filledText, amount: decimal })
export type Money = Read<typeof money>
