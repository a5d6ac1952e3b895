import { useLocalSearchParams } from 'expo-router'

import { json, tryRead } from '@/core/api/readers'
import { getAssetTicker } from '@/core/text/assetTicker'
import { useLocale } from '@/i18n/useLocale'
import { navigateToCardTransactionDetails, navigateToWalletHistoryPaymentDetails } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { formatAmount } from '@/ui/format/formatAmount'
import { formatDate } from '@/ui/format/formatDate'
import { amountWithSign } from '@/ui/format/prettyAmount'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'

import { RecordDetails, RecordNotice, type DetailLine } from './RecordDetails'
import { useCurrency } from '../data/assets/useCurrency'
import { walletTransaction, type WalletTransaction } from '../data/balances/walletTransaction'

const metaLabels = new Map([['Operation ID', 'ID']])

export function TransactionDetailsScreen() {
  const { t } = useLocale()
  const transaction = tryRead(json(walletTransaction), useLocalSearchParams().transaction)

  return (
    <UiScreenContainer testID="wallet-transaction-details-screen">
      {transaction ? (
        <TransactionDetails transaction={transaction} />
      ) : (
        <RecordNotice message={t('errors.unknown')} />
      )}
    </UiScreenContainer>
  )
}

function TransactionDetails({ transaction }: { transaction: WalletTransaction }) {
  const { t, locale } = useLocale()
  const { type, amount, currency, details, meta, fee, card_transaction_id, payment_public_id } = transaction
  const asset = useCurrency(currency).currency
  const feeAsset = useCurrency(fee?.asset).currency
  const label = (line: 'date' | 'details' | 'fee') => t(`wallet-history-screen.transactions.details.${line}`)

  const lines: DetailLine[] = [{ label: label('date'), value: formatDate(transaction.created_at, locale) }]
  if (details.long) lines.push({ label: label('details'), value: details.long })
  for (const entry of meta) {
    lines.push({ label: metaLabels.get(entry.label) ?? entry.label, value: entry.value || 'n/a' })
  }
  if (fee && feeAsset) {
    lines.push({ label: label('fee'), value: formatAmount(fee.value, fee.asset, { fiatSymbolAsText: true }) })
  }

  return (
    <RecordDetails
      title={t(`wallet-history-screen.transactions.type.${type}`)}
      amount={`${amountWithSign(amount, asset?.decimalDigits)} ${getAssetTicker(currency)}`}
      lines={lines}
      labelGap={8}
    >
      {card_transaction_id ? (
        <UiButton type="secondary" onPress={() => navigateToCardTransactionDetails(card_transaction_id)}>
          wallet-history-screen.transactions.details.view-card-payment-details
        </UiButton>
      ) : null}
      {payment_public_id ? (
        <UiButton type="secondary" onPress={() => navigateToWalletHistoryPaymentDetails(payment_public_id)}>
          wallet-history-screen.transactions.details.view-transfer-details
        </UiButton>
      ) : null}
    </RecordDetails>
  )
}
