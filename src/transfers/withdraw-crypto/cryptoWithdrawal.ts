import { extraField } from '@/wallet/data/assets/assetKinds'
import { type WithdrawalRequest } from '@/wallet/data/finance/FinanceAPI'

import { sentAmount } from '../withdrawal/withdrawalAmounts'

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
