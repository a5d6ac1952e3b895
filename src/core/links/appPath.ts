/**
 * Pages that the app alone opens: what they confirm or show stands in their address, where any link could have put
 * it. The router knows them by exactly these names.
 */
const closedToLinks = [
  'activate-account',
  'address-book/confirmation',
  'callback',
  'reset-password/sent-to-email',
  'reset-password/success',
  'wallet/history/transaction-details',
  'withdraw/confirmation',
]

/**
 * The one rule for what a link or a push message may open: route names and ids, made of letters, digits, "_" and
 * "-" alone, with single slashes between them, and a query. Gives it with its leading "/", or nothing.
 */
export function appPath(link: string): string | undefined {
  const [, path, query = ''] = /^\/?((?:[\w-]+\/)*[\w-]*)(\?[^#]*)?(?:#.*)?$/.exec(link) ?? []
  if (path === undefined || closedToLinks.includes(placeOf(path))) return undefined
  // Only a token, which the server checks, lets a link ask for a new password.
  if (placeOf(path) === 'reset-password' && new URLSearchParams(query).has('setup')) return undefined
  return `/${path}${query}`
}

/** A path without its query and the slashes at its ends. */
export function placeOf(path: string): string {
  return path.replace(/\?.*$/, '').replace(/^\/+|\/+$/g, '')
}

export function isTabPath(path: string): boolean {
  return ['home', 'portfolio', 'wallet', 'earn', 'borrow'].includes(placeOf(path))
}

/** Whether a link has a parameter such as `token` or `id_token`, however often it is encoded. */
export function carriesToken(link: string): boolean {
  // A percent sign may be encoded thousands of times over: undone one by one that would freeze the app.
  const decoded = link
    .replace(/%(25)+/g, '%')
    .replace(/%([\da-f]{2})/gi, (_, code: string) => String.fromCharCode(parseInt(code, 16)))
  return decoded === link ? /token=/i.test(link) : carriesToken(decoded)
}
