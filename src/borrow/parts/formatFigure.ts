import { type AmountOptions, formatAmount } from '@/ui/format/formatAmount'

import type { Figure } from '../data/creditLineRecords'

export function formatFigure(figure: Figure | undefined, options?: AmountOptions): string {
  return formatAmount(figure?.amount, figure?.asset, options)
}

/** "100 EUR" in place of "€100". */
export function formatWithCode(figure: Figure | undefined): string {
  return formatFigure(figure, { fiatSymbolAsText: true })
}
