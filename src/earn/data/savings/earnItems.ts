import type { Money } from '@/core/api/readers'

import type { FixedAccount, SavingsAccount, Valued } from './savingsRecords'

/** What a card shows of a flexible account or of a fixed deposit. */
export interface EarnItem {
  /** Of the flexible tariff, or of the fixed deposit. */
  id: string
  currency: string
  min_deposit: Money
  min_withdrawal: Money
  apy: { current: string }
  investor_position: { balance: Valued; interest: Valued }
  /** Only fixed deposits have the rest. */
  apr?: string
  maturityDate?: string
  status?: 'FINISHED'
}

export const isFinished = (status: string): boolean => status === 'MATURED' || status === 'CLOSED'

export function flexibleEarnItem({ tariff: { apy, ...tariff }, position }: SavingsAccount): EarnItem {
  return { ...tariff, apy: { current: apy }, investor_position: position }
}

export function fixedEarnItem({
  id,
  currency,
  apr,
  matures_at,
  status,
  principal,
  interest,
}: FixedAccount): EarnItem {
  const nothing = { asset: currency, amount: '0' }
  return {
    id,
    currency,
    min_deposit: nothing,
    min_withdrawal: nothing,
    apy: { current: '0' },
    investor_position: { balance: principal, interest },
    apr,
    maturityDate: matures_at,
    status: isFinished(status) ? 'FINISHED' : undefined,
  }
}
