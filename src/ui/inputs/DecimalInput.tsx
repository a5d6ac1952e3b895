import { getAssetTicker } from '@/core/text/assetTicker'
import { useFollowing } from '@/ui/controls/useFollowing'
import { UiText } from '@/ui/text/UiText'

import { clampAmount } from './amountText'
import { BaseAmountInput } from './BaseAmountInput'
import { UiInput, type UiInputProps } from './UiInput'

export interface DecimalInputProps extends Pick<
  UiInputProps,
  | 'label'
  | 'onChangeText'
  | 'onFocus'
  | 'onBlur'
  | 'inputProps'
  | 'disabled'
  | 'error'
  | 'testID'
  | 'children'
> {
  /** Decimal places allowed */
  decimalDigits?: number
  /** Its ticker stands at the right, unless `children` take its place. */
  currencyCode?: string
  /** A greater amount turns into this one. A balance goes in as text: a number may not hold all its digits. */
  max?: string | number
}

export function DecimalInput({
  onChangeText,
  inputProps = {},
  decimalDigits = 8,
  currencyCode,
  max,
  children,
  ...props
}: DecimalInputProps) {
  const [ownAmount, setOwnAmount] = useFollowing(inputProps.value)

  return (
    <UiInput
      {...props}
      TextInputComponent={BaseAmountInput}
      inputProps={{ ...inputProps, value: inputProps.value ?? ownAmount ?? '', decimalDigits }}
      inputStyle={{ paddingEnd: 64 }}
      onChangeText={(text) => {
        const amount = clampAmount(text, max, decimalDigits)
        setOwnAmount(amount)
        onChangeText?.(amount)
      }}
    >
      {children ?? (
        <UiText color="inputsPlaceholder" numberOfLines={1}>
          {getAssetTicker(currencyCode)}
        </UiText>
      )}
    </UiInput>
  )
}
