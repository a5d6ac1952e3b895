import { type BankField } from '@/ui/feedback/shareTexts'
import { type FiatPaymentType } from '@/wallet/data/assets/gateway'

export interface DetailField extends BankField {
  /** The member of the bank details that it shows, if that is another than its key. */
  shows?: BankField['key']
}

const sepa: DetailField[] = [{ key: 'beneficiary_name' }, { key: 'account_number' }, { key: 'bic' }]

/** What a sender's bank asks for, by rail. */
export const detailFields: Record<FiatPaymentType, DetailField[]> = {
  sepa,
  swift: [...sepa, { key: 'swift', shows: 'bic' }],
  fps: [
    { key: 'beneficiary_name' },
    { key: 'account_number', label: 'deposit-screen.payment-address.account_number-fps' },
    { key: 'sort_code' },
    { key: 'bank_name' },
    { key: 'bank_address' },
  ],
}
