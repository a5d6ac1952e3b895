/** Only a base for reading relative addresses; nothing is ever sent there. */
const placeholder = 'https://app.invalid'

/** Reads a path of the app as an address; nothing when it is none. */
export function readAppPath(path: string): URL | undefined {
  // Read after one "/": two would name another host.
  const relative = `/${path.replace(/^[/\\]+/, '')}`
  return URL.canParse(relative, placeholder) ? new URL(relative, placeholder) : undefined
}

/**
 * The path that a link from outside may open. Its segments are route names and ids: letters, digits, "_" and
 * "-" alone; anything else opens the first screen.
 */
export function safeAppPath(path: string): string {
  const url = readAppPath(path)
  return url && /^[\w/-]*$/.test(url.pathname) ? url.pathname + url.search : '/'
}
