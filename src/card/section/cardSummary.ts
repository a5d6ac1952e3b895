import type { CardOut } from '../data/cardRecords'

export type CardSummary =
  | { view: 'none' }
  | { view: 'several'; count: number; types: string[] }
  | { view: 'active' | 'inactive'; card: CardOut }

/** What the tabs say of the cards that have not been terminated. */
export function cardSummary(cards: CardOut[]): CardSummary {
  const card = cards.find(({ status }) => status !== null)
  if (!card) return { view: 'none' }
  if (cards.length > 1) {
    return { view: 'several', count: cards.length, types: [...new Set(cards.map(({ type }) => type))] }
  }
  return { view: card.status === 'ACTIVE' ? 'active' : 'inactive', card }
}
