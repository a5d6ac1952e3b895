import { getAssetTicker } from '@/core/text/assetTicker'
import { formatSortCode } from '@/core/text/text'
import { formatAmount } from '@/ui/format/formatAmount'
import { type WithdrawalRequest } from '@/wallet/data/finance/FinanceAPI'

import { type Rail } from '../data/gateways'
import { type WithdrawalConfirmationRow } from '../withdrawal/BottomSheetConfirmationWithdrawal'
import { sentAmount } from '../withdrawal/withdrawalAmounts'

export interface BankAccount {
  iban: string
  accountNumber: string
  sortCode: string
}

export function fiatWithdrawalRequest(
  { amount, iban, accountNumber, sortCode }: BankAccount & { amount: string },
  { currency, rail, fee }: { currency: string; rail: Rail; fee: string },
): WithdrawalRequest {
  return {
    type: 'withdrawal',
    method: rail,
    gate: rail,
    // The field may still hold "50.", as it is typed.
    amount: sentAmount(amount, fee, false),
    currency,
    check_fee: fee,
    exact_amount: false,
    recipient_details:
      rail === 'fps' ? { account_number: accountNumber, sort_code: sortCode } : { account_number: iban },
  }
}

const fields = 'withdrawal-screen.confirmation.fields'

/** Read off the request itself: what is confirmed is what is sent. */
export function fiatWithdrawalRows(
  { amount, currency, check_fee, method, recipient_details: to }: WithdrawalRequest,
  holder: string,
): WithdrawalConfirmationRow[] {
  const ticker = getAssetTicker(currency)
  const number = to.account_number ?? ''
  const account: WithdrawalConfirmationRow[] =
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
