/** Display tickers in upper case by asset code in lower case, for assets whose ticker is not their code. */
const tickers = new Map<string, string>()

const MIN_SEARCH_LENGTH = 2

export function registerAssetTicker(code: string, ticker: string): void {
  if (code && ticker && code.toLowerCase() !== ticker.toLowerCase()) {
    tickers.set(code.toLowerCase(), ticker.toUpperCase())
  }
}

/** What a label shows for an asset code. */
export function getAssetTicker(
  code: string | null | undefined,
  { fallbackToOriginal = false }: { fallbackToOriginal?: boolean } = {},
): string {
  if (!code) return ''
  return tickers.get(code.toLowerCase()) ?? (fallbackToOriginal ? code : code.toUpperCase())
}

/** The server searches by code: a text that begins a ticker is sent as that asset's code. */
export function resolveAssetSearchQuery(text: string): string {
  const wanted = text.trim().toUpperCase()
  if (wanted.length < MIN_SEARCH_LENGTH) return text
  return [...tickers].find(([, ticker]) => ticker.startsWith(wanted))?.[0] ?? text
}
