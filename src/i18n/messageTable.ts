/** One language's messages: groups nest, leaves are texts, plural records and lists. */
export interface MessageTable {
  readonly [name: string]: Message
}

export type Message = string | MessageTable | readonly (string | MessageTable)[]

export type MessageValues = Readonly<Record<string, unknown>>

/** Follows a dotted key; a name may be the index of a list's element. */
export function findMessage(table: MessageTable, key: string): Message | undefined {
  let node: unknown = table
  for (const name of key.split('.')) {
    // Own and enumerable: neither "constructor" nor the "length" of a list is a message.
    if (typeof node !== 'object' || !Object.prototype.propertyIsEnumerable.call(node, name)) return undefined
    node = Reflect.get(node as object, name)
  }
  return node as Message
}

/**
 * Fills both forms of placeholder, "%{name}" and "{{name}}". One without a value stays as written, so that
 * a text taken from a list can be filled later.
 */
export function fillPlaceholders(text: string, values: MessageValues): string {
  return text.replace(/%\{([^{}]+)\}|\{\{([^{}]+)\}\}/g, (placeholder, percent?: string, braces?: string) => {
    const name = percent ?? braces ?? ''
    return Object.hasOwn(values, name) ? String(values[name] ?? '') : placeholder
  })
}
