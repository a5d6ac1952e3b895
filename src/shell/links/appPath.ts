/** Only a base for reading relative addresses; nothing is ever sent there. */
const placeholder = 'https://app.invalid'

/** Reads a path of the app as an address; nothing when it is none. */
export function readAppPath(path: string): URL | undefined {
  // Read after one "/": two would name another host.
  const relative = `/${path.replace(/^[/\\]+/, '')}`
  return URL.canParse(relative, placeholder) ? new URL(relative, placeholder) : undefined
}

/** Links come from outside: their paths are route names and ids, made of letters, digits, "_" and "-" alone. */
export function isSafePath(path: string): boolean {
  return /^[\w/-]*$/.test(path)
}

/** The path that a link from outside may open; anything doubtful opens the first screen. */
export function safeAppPath(path: string): string {
  const url = readAppPath(path)
  return url && isSafePath(url.pathname) ? url.pathname + url.search : '/'
}
