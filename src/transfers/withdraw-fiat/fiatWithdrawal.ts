import { type WithdrawalRequest } from '@/wallet/data/finance/FinanceAPI'

import { type Rail } from '../data/gateways'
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
