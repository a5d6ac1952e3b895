/** The value at a dotted path such as "assetData.ticker", as lower-case text; empty where there is none. */
function fieldText(item: unknown, path: string): string {
  const value = path
    .split('.')
    .reduce<unknown>((node, name) => (node as Record<string, unknown> | null | undefined)?.[name], item)
  return value === undefined || value === null ? '' : String(value).toLowerCase()
}

/**
 * The items in which some field contains the query, those first that match in an earlier field. Within one
 * field the order of the list stays.
 */
export function searchList<Item>(list: Item[], query: string, fields: readonly string[]): Item[] {
  if (!query) return list
  const wanted = query.toLowerCase()
  const matches = fields.map((): Item[] => [])
  for (const item of list) {
    matches[fields.findIndex((field) => fieldText(item, field).includes(wanted))]?.push(item)
  }
  return matches.flat()
}
