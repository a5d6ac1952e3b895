export const MAX_VIRTUAL_CARDS = 3

/** The wallets that may fund a card. */
export const AVAILABLE_CARD_SOURCE_ASSETS: readonly string[] = ['usdt', 'usdc']

/** How often the cards are asked for while an application is under way. */
export const APPLICATION_POLL_MS = 5000

/** How many payments the card home shows. */
export const LATEST_TRANSACTIONS = 5
