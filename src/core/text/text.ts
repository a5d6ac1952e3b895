/** Whether a value of unknown origin has a method of that name: `hasProperty(error, 'get', 'function')`. */
export function hasProperty<Name extends string>(
  value: unknown,
  name: Name,
  kind: 'function',
): value is Record<Name, (...args: unknown[]) => unknown> {
  return value != null && typeof (value as Record<string, unknown>)[name] === kind
}

/** Leaves ASCII letters and digits only: how bank codes are kept while they are typed. */
export function noWhiteSpaces<Text extends string | null | undefined>(text: Text): Text | string {
  return text?.replace(/[^A-Za-z0-9]/g, '') ?? text
}

/** 112233 becomes 11-22-33. */
export function formatSortCode(text: string): string {
  return text.replace(/(\d\d)(?=\d)/g, '$1-')
}

/** b***@example.com */
export function maskEmail(email: string | null | undefined): string {
  const [name, domain] = email?.split('@') ?? []
  return name && domain !== undefined ? `${name.slice(0, 1)}***@${domain}` : (email ?? '')
}

export function getInitials(name: string): string {
  return name
    .trim()
    .split(/\s+/)
    .slice(0, 2)
    .map((word) => ([...word][0] ?? '').toUpperCase())
    .join('')
}

export function isEmptyObject(value: object): boolean {
  return Object.keys(value).length === 0
}

/** True for a record with at least one member; lists, dates and patterns are no records. */
export function isHasContentInObject(value: unknown): boolean {
  if (value === null || typeof value !== 'object') return false
  if (Array.isArray(value) || value instanceof Date || value instanceof RegExp) return false
  return Object.keys(value).length > 0
}

/** An address is one word. Its last letters, by which people compare it, must not stand alone in a line. */
export function breakAnywhere(word: string): string {
  return [...word].join('\u200b')
}

/** The last or first characters of an id, without its hyphens. */
export function truncateString(text: string, length: number, side: 'start' | 'end' = 'end'): string {
  const bare = text.replaceAll('-', '')
  return side === 'end' ? bare.slice(Math.max(0, bare.length - length)) : bare.slice(0, length)
}
