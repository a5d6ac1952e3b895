import { isObject } from './isObject'

/**
 * Compares JSON data by content. What the server repeats may so keep the records that are on screen, which
 * are then not drawn again. Plain loops: hundreds of records pass here with every refresh.
 */
export function isSameData(one: unknown, other: unknown): boolean {
  if (one === other) return true
  if (!isObject(one) || !isObject(other) || Array.isArray(one) !== Array.isArray(other)) return false
  if (Object.keys(one).length !== Object.keys(other).length) return false
  for (const name in one) {
    if (!(name in other) || !isSameData(one[name], other[name])) return false
  }
  return true
}
