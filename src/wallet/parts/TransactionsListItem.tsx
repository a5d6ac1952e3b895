import { UiLabel, type UiLabelProps } from '@/ui/display/UiLabel'
import { formatAmount } from '@/ui/format/formatAmount'

import { HistoryEntry } from './HistoryEntry'
import type { WalletTransaction } from '../data/balances/WalletsAPI'

const TRANSACTION_STATUS_COLORS = new Map<string, UiLabelProps['color']>([
  ['completed', 'green'],
  ['cleared', 'green'],
  ['paid', 'green'],
  ['pending', 'yellow'],
  ['processing', 'yellow'],
  ['new', 'yellow'],
  ['failed', 'red'],
  ['declined', 'red'],
  ['void', 'red'],
  ['cancelled', 'red'],
])

export function TransactionsListItem({ item }: { item: WalletTransaction }) {
  const status = item.status.toLowerCase()

  return (
    <HistoryEntry
      title={item.details.short}
      date={item.created_at}
      amount={formatAmount(item.amount, item.currency, { sign: true, fiatSymbolAsText: true })}
      outgoing={item.type === 'debit'}
    >
      {status ? (
        <UiLabel borderRadius={6} color={TRANSACTION_STATUS_COLORS.get(status) ?? 'black'}>
          {status}
        </UiLabel>
      ) : null}
    </HistoryEntry>
  )
}
