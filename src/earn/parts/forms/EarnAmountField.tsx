import { View } from 'react-native'

import type { MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { DecimalInput } from '@/ui/inputs/DecimalInput'
import { FieldMessage } from '@/ui/inputs/FieldMessage'
import { PercentageSelector } from '@/ui/inputs/PercentageSelector'
import { UiRow } from '@/ui/layout/UiRow'

import type { AmountField } from './useAmountField'

interface EarnAmountFieldProps {
  field: AmountField
  label: MessageKey
  asset: string | undefined
  decimals: number
  /** Typing more gives this much. */
  max?: string
  /** Translated already; it shows once the field is touched. */
  problem: string
  disabled?: boolean
  onPercentage: (percentage: number) => void
  /** What the ids of field and buttons begin with. */
  testID: string
}

export function EarnAmountField({
  field,
  label,
  asset,
  decimals,
  max,
  problem,
  disabled,
  onPercentage,
  testID,
}: EarnAmountFieldProps) {
  const { t } = useLocale()
  const message = field.touched ? problem : ''
  return (
    <UiRow column offset={12}>
      <View>
        <DecimalInput
          label={t(label)}
          currencyCode={asset}
          decimalDigits={decimals}
          max={max}
          inputProps={{ value: field.text }}
          onChangeText={field.setText}
          onBlur={field.touch}
          error={message !== ''}
          disabled={disabled}
          testID={`${testID}-input-amount`}
        />
        <FieldMessage message={message} />
      </View>
      <PercentageSelector disabled={disabled} onPress={onPercentage} testID={`${testID}-percentage`} />
    </UiRow>
  )
}
