import type { Translate } from '@/i18n/i18n'
import { formatPercent } from '@/ui/format/formatAmount'

import type { AprTier } from '../../data/creditLineRecords'

/** Each tier begins where the one before ends. The last has no upper end, whatever it names as its own. */
export function tierRange(tiers: readonly AprTier[], index: number, t: Translate): string {
  const from = tiers[index - 1]?.max_ltv_percentage ?? '0'
  return index === tiers.length - 1
    ? t('borrow.how-it-works.rates.over-ltv', { ltv: formatPercent(from) })
    : `${from} - ${formatPercent(tiers[index]?.max_ltv_percentage)}`
}
