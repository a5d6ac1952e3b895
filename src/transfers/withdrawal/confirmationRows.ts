import { getAssetTicker } from '@/core/text/assetTicker'
import { formatSortCode } from '@/core/text/text'
import { i18n } from '@/i18n/i18n'
import { formatAmount } from '@/ui/format/formatAmount'
import { type WithdrawalRequest } from '@/wallet/data/finance/FinanceAPI'

import { type WithdrawalConfirmationRow } from './BottomSheetConfirmationWithdrawal'
import { recipientAmount } from './withdrawalAmounts'

/** What the request knows by a code only, or not at all. */
export interface WithdrawalNames {
  network?: { name: string; iconCode: string }
  /** Of the bank account. */
  holder?: string
}

const fields = 'withdrawal-screen.confirmation.fields'

/** Read off the request itself: what is confirmed is what is sent. */
export function confirmationRows(
  request: WithdrawalRequest,
  names: WithdrawalNames,
): WithdrawalConfirmationRow[] {
  const rows = request.method === 'crypto' ? cryptoRows(request, names) : fiatRows(request, names)
  return rows.filter((row) => row !== undefined)
}

type Rows = (WithdrawalConfirmationRow | undefined)[]

function cryptoRows(
  { amount, currency, check_fee: fee, gate, recipient_details: to }: WithdrawalRequest,
  { network }: WithdrawalNames,
): Rows {
  const written = (value: string) => formatAmount(value, currency, { fiatSymbolAsText: true })
  return [
    { label: `${fields}.amount`, value: written(amount) },
    { label: `${fields}.fee`, value: `${formatAmount(fee)} ${getAssetTicker(currency)}` },
    { label: `${fields}.recipient-receives`, value: written(recipientAmount(amount, fee)) },
    gate
      ? { label: `${fields}.network`, value: network?.name || gate, iconCode: network?.iconCode }
      : undefined,
    { label: `${fields}.from`, value: i18n.t(`${fields}.from-wallet`), currencyCode: currency },
    { label: `${fields}.address`, value: to.wallet_address ?? '', wrap: true, copy: true },
    to.destination_tag ? { label: `${fields}.tag`, value: to.destination_tag } : undefined,
    to.memo ? { label: `${fields}.memo`, value: to.memo } : undefined,
  ]
}

function fiatRows(
  { amount, currency, check_fee, method, recipient_details: to }: WithdrawalRequest,
  { holder = '' }: WithdrawalNames,
): Rows {
  const ticker = getAssetTicker(currency)
  const number = to.account_number ?? ''
  const account: Rows =
    method === 'fps'
      ? [
          { label: 'deposit-screen.payment-address.account_number-fps', value: number },
          { label: 'deposit-screen.payment-address.sort_code', value: formatSortCode(to.sort_code ?? '') },
        ]
      : [{ label: `${fields}.iban`, value: number }]

  return [
    { label: `${fields}.amount`, value: `${amount} ${ticker}` },
    { label: `${fields}.currency`, value: ticker },
    { label: `${fields}.fee`, value: formatAmount(check_fee, currency, { fiatSymbolAsText: true }) },
    { label: `${fields}.full-name`, value: holder },
    ...account,
  ]
}
