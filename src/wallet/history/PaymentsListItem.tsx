import { useLocale } from '@/i18n/useLocale'
import { Status } from '@/ui/display/Status'
import { formatAmount } from '@/ui/format/formatAmount'

import type { PaymentRecord } from '../data/finance/FinanceAPI'
import { HistoryEntry } from '../parts/HistoryEntry'
import { signedPaymentAmount } from '../parts/signedPaymentAmount'

export function PaymentsListItem({ item }: { item: PaymentRecord }) {
  const { t } = useLocale()

  return (
    <HistoryEntry
      title={t(`wallet-history-screen.payments.type.${item.type}`)}
      date={item.created_at}
      amount={formatAmount(signedPaymentAmount(item), item.currency, { sign: true, fiatSymbolAsText: true })}
      outgoing={item.type === 'withdrawal'}
    >
      {item.status ? <Status type={item.status} /> : null}
    </HistoryEntry>
  )
}
