import { type ValidationErrors } from '@/core/forms/validation'
import { useLocale } from '@/i18n/useLocale'

import { BankInput } from './BankInput'

type FpsField = 'accountNumber' | 'sortCode'

interface WithdrawFpsFieldsProps {
  accountNumber: string
  sortCode: string
  onChange: (field: FpsField, digits: string) => void
  onBlur?: (field: FpsField) => void
  disabled: boolean
  errors?: ValidationErrors<FpsField>
}

const fields = [
  { name: 'accountNumber', digits: 8, label: 'deposit-screen.payment-address.account_number-fps' },
  { name: 'sortCode', digits: 6, label: 'deposit-screen.payment-address.sort_code' },
] as const

/** A bank account in the United Kingdom. */
export function WithdrawFpsFields({ onChange, onBlur, disabled, errors, ...values }: WithdrawFpsFieldsProps) {
  const { t } = useLocale()
  return fields.map(({ name, digits, label }) => (
    <BankInput
      key={name}
      label={t(label)}
      value={values[name]}
      digits={digits}
      onChangeText={(text) => onChange(name, text)}
      onBlur={() => onBlur?.(name)}
      disabled={disabled}
      error={errors?.[name]}
    />
  ))
}
