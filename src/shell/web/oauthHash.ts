const OAUTH_PARAM_KEYS = ['id_token', 'access_token', 'refresh_token', 'code']
const storageKey = '__oauth_callback_hash__'

/** Where the tab keeps nothing, in a private window for one. */
let heldInMemory: string | null = null

export function hashContainsOAuthSecrets(hash: string): boolean {
  const parameters = new URLSearchParams(hash.replace(/^#/, ''))
  return OAUTH_PARAM_KEYS.some((key) => parameters.has(key))
}

/** Takes tokens out of the address bar and the history before anything can report the address. */
export function stashAndStripOAuthHash(): void {
  const { hash, pathname, search } = window.location
  if (!hashContainsOAuthSecrets(hash)) return
  try {
    window.sessionStorage.setItem(storageKey, hash)
  } catch {
    heldInMemory = hash
  }
  window.history.replaceState(window.history.state, document.title, pathname + search)
}

/** What the provider answered in the address: given once, if it held tokens. */
export function readOAuthFragment(): URLSearchParams {
  return new URLSearchParams((readStashedOAuthHash() ?? window.location.hash).replace(/^#/, ''))
}

export function readStashedOAuthHash(): string | null {
  const held = heldInMemory
  heldInMemory = null
  if (held !== null) return held
  try {
    const stored = window.sessionStorage.getItem(storageKey)
    window.sessionStorage.removeItem(storageKey)
    return stored
  } catch {
    return null
  }
}
