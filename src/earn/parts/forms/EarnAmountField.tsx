import { View } from 'react-native'

import type { MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { DecimalInput } from '@/ui/inputs/DecimalInput'
import { FieldMessage } from '@/ui/inputs/FieldMessage'
import { PercentageSelector } from '@/ui/inputs/PercentageSelector'
import { UiRow } from '@/ui/layout/UiRow'

import { useAmount } from './AmountForm'

interface EarnAmountFieldProps {
  label: MessageKey
  asset: string
  decimals: number
  /** Typing more gives this much. */
  max?: string
  disabled?: boolean
  /** The amount that a percentage stands for; none while that is unknown. */
  shareOf: (percentage: number) => string | undefined
  /** A percentage that breaks a rule says so by itself, not only when the field is left. */
  explainsPercentages?: boolean
  /** What the ids of field and buttons begin with. */
  testID: string
}

export function EarnAmountField({
  label,
  asset,
  decimals,
  max,
  disabled,
  shareOf,
  explainsPercentages = false,
  testID,
}: EarnAmountFieldProps) {
  const { t } = useLocale()
  const { text, problem, touched, setText, touch, touchSoon } = useAmount()
  const message = touched ? problem : ''

  const takePercentage = (percentage: number) => {
    const share = shareOf(percentage)
    if (share === undefined) return
    setText(share)
    if (explainsPercentages) touchSoon()
  }
  return (
    <UiRow column offset={12}>
      <View>
        <DecimalInput
          label={t(label)}
          currencyCode={asset}
          decimalDigits={decimals}
          max={max}
          inputProps={{ value: text }}
          onChangeText={setText}
          onBlur={touch}
          error={message !== ''}
          disabled={disabled}
          testID={`${testID}-input-amount`}
        />
        <FieldMessage message={message} />
      </View>
      <PercentageSelector disabled={disabled} onPress={takePercentage} testID={`${testID}-percentage`} />
    </UiRow>
  )
}
