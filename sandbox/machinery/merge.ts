export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/**
 * Merges a change into a copy of a value: records member by member, everything else is replaced whole.
 * null removes a member, unless `holdsNull` says that it is a value there. Whether the outcome still has the
 * type that it had is the caller's business.
 */
export const merge = <T>(value: T, change: unknown, holdsNull: (path: string) => boolean): T =>
  mergePart(value, change, holdsNull, '') as T

function mergePart(
  value: unknown,
  change: unknown,
  holdsNull: (path: string) => boolean,
  path: string,
): unknown {
  if (!isRecord(change)) return change
  const merged: Record<string, unknown> = isRecord(value) ? { ...value } : {}
  for (const [name, part] of Object.entries(change)) {
    const inner = path ? `${path}.${name}` : name
    if (part === null && !holdsNull(inner)) delete merged[name]
    else merged[name] = mergePart(merged[name], part, holdsNull, inner)
  }
  return merged
}

/** Whether a value holds all members of a pattern with the same values. */
export const matches = (value: unknown, pattern: unknown): boolean => {
  if (Array.isArray(pattern))
    return (
      Array.isArray(value) &&
      value.length === pattern.length &&
      pattern.every((item, index) => matches(value[index], item))
    )
  if (!isRecord(pattern)) return value === pattern
  return isRecord(value) && Object.entries(pattern).every(([name, part]) => matches(value[name], part))
}
