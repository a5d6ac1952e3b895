import { getAssetTicker } from '@/core/text/assetTicker'
import { i18n } from '@/i18n/i18n'
import { formatAmount } from '@/ui/format/formatAmount'
import { extraField } from '@/wallet/data/assets/assetKinds'
import { type WithdrawalRequest } from '@/wallet/data/finance/FinanceAPI'

import { type WithdrawalConfirmationRow } from '../withdrawal/BottomSheetConfirmationWithdrawal'
import { recipientAmount, sentAmount } from '../withdrawal/withdrawalAmounts'

export interface CryptoWithdrawalValues {
  amount: string
  wallet_address: string
  destination_tag: string
  memo: string
  exactAmount: boolean
}

export function cryptoWithdrawalRequest(
  { amount, wallet_address, destination_tag, memo, exactAmount }: CryptoWithdrawalValues,
  { currency, gate, fee }: { currency: string; gate: string | undefined; fee: string },
): WithdrawalRequest {
  return {
    type: 'withdrawal',
    method: 'crypto',
    amount: sentAmount(amount, fee, exactAmount),
    currency,
    check_fee: fee,
    exact_amount: exactAmount,
    gate,
    recipient_details: {
      wallet_address: wallet_address.trim(),
      payment_id: null,
      ...(extraField(currency) && {
        destination_tag: destination_tag.trim() || null,
        memo: memo.trim() || null,
      }),
    },
  }
}

const fields = 'withdrawal-screen.confirmation.fields'

/** Read off the request itself: what is confirmed is what is sent. */
export function cryptoWithdrawalRows(
  { amount, currency, check_fee: fee, gate, recipient_details: to }: WithdrawalRequest,
  network: { name: string; iconCode: string },
): WithdrawalConfirmationRow[] {
  const written = (value: string) => formatAmount(value, currency, { fiatSymbolAsText: true })
  const rows: (WithdrawalConfirmationRow | undefined)[] = [
    { label: `${fields}.amount`, value: written(amount) },
    { label: `${fields}.fee`, value: `${formatAmount(fee)} ${getAssetTicker(currency)}` },
    { label: `${fields}.recipient-receives`, value: written(recipientAmount(amount, fee)) },
    gate
      ? { label: `${fields}.network`, value: network.name || gate, iconCode: network.iconCode }
      : undefined,
    { label: `${fields}.from`, value: i18n.t(`${fields}.from-wallet`), currencyCode: currency },
    { label: `${fields}.address`, value: to.wallet_address ?? '', wrap: true, copy: true },
    to.destination_tag ? { label: `${fields}.tag`, value: to.destination_tag } : undefined,
    to.memo ? { label: `${fields}.memo`, value: to.memo } : undefined,
  ]
  return rows.filter((row) => row !== undefined)
}
