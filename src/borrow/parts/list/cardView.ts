import { balanceIsZero } from '@/core/decimal'
import type { MessageKey } from '@/i18n/messageKey'
import type { ColorRole } from '@/ui/theme/theme'

import type { SecuredFinancing } from '../../data/creditLineRecords'

export type CardButton = 'repay' | 'use-funds' | 'add-collateral'

/** A line at risk offers the two ways out of it, and no more money. */
export function cardButtons({
  status,
  at_liquidation_risk,
  used,
  available_to_use,
}: SecuredFinancing): CardButton[] {
  if (status !== 'ACTIVE') return []
  if (at_liquidation_risk) return ['repay', 'add-collateral']
  return [
    ...(balanceIsZero(used.amount) ? [] : (['repay'] as const)),
    ...(balanceIsZero(available_to_use.amount) ? [] : (['use-funds'] as const)),
  ]
}

interface Strip {
  text: MessageKey
  background: ColorRole
  color: ColorRole
}

/** None for a line that runs as it should. */
export function cardStrip(status: SecuredFinancing['status'], isLiquidationRisk: boolean): Strip | undefined {
  switch (status) {
    case 'ACTIVE':
      return isLiquidationRisk
        ? {
            text: 'borrow.credit-card.status.liquidation-risk',
            background: 'statusLiquidationRiskBackground',
            color: 'statusLiquidationRiskText',
          }
        : undefined
    case 'PENDING':
      return {
        text: 'borrow.credit-card.status.pending',
        background: 'statusPendingBackground',
        color: 'statusPendingText',
      }
    case 'LIQUIDATED':
      return {
        text: 'borrow.credit-card.status.liquidated',
        background: 'statusLiquidatedBackground',
        color: 'statusLiquidatedText',
      }
    default:
      return {
        text: `borrow.credit-card.status.${status === 'REJECTED' ? 'rejected' : 'closed'}`,
        background: 'statusClosedBackground',
        color: 'statusClosedText',
      }
  }
}
