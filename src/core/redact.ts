const credential = /(^|[?&#])(id_token|access_token|refresh_token|authorization)=[^&#\s"'\\]+/gi
const longCode = /(^|[?&#])code=[^&#\s"'\\]{20,}/gi
const jsonWebToken = /eyJ[\w-]+\.eyJ[\w-]+\.[\w-]+/g

/** Takes credentials out of a text before it leaves the phone; anything but a text comes back as it is. */
export function redactString<Value>(value: Value): Value | string {
  if (typeof value !== 'string') return value
  return value
    .replace(credential, '$1$2=[Filtered]')
    .replace(longCode, '$1code=[Filtered]')
    .replace(jsonWebToken, '[Filtered]')
}

/** A copy in which every text, at any depth, has passed `redactString`. A record inside itself is cut off. */
export function redact<Value>(value: Value): Value {
  return copyRedacted(value, []) as Value
}

function copyRedacted(value: unknown, parents: object[]): unknown {
  if (typeof value !== 'object' || value === null) return redactString(value)
  if (parents.includes(value)) return '[Circular]'
  const path = [...parents, value]
  if (Array.isArray(value)) return value.map((item) => copyRedacted(item, path))
  return Object.fromEntries(Object.entries(value).map(([name, item]) => [name, copyRedacted(item, path)]))
}
