import { useLocale } from '@/i18n/useLocale'

import { savingsKind } from './transactionKinds'
import { TransactionLine } from './TransactionLine'
import type { SavingsTransaction } from '../../data/savings/savingsRecords'

export function EarnTransactionItem({ item: { type, time, amount } }: { item: SavingsTransaction }) {
  const { t } = useLocale()
  const kind = savingsKind(type)
  const label = kind ? t(kind.label) : type.charAt(0).toUpperCase() + type.slice(1).toLowerCase()
  return <TransactionLine label={label} time={time} amount={amount} direction={kind?.direction} />
}
