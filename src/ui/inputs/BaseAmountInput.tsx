import type { Ref } from 'react'
import { TextInput, type TextInputInstance, type TextInputProps } from 'react-native'

import { enterAmount, plainAmount, tidyAmount } from './amountText'

export interface BaseAmountInputProps extends TextInputProps {
  /** Decimal places allowed */
  decimalDigits?: number
  ref?: Ref<TextInputInstance>
}

/** A bare field that holds a plain decimal: what it shows is what it reports. */
export function BaseAmountInput({
  value = '',
  onChangeText,
  onBlur,
  decimalDigits = 0,
  ...props
}: BaseAmountInputProps) {
  const amount = plainAmount(value)
  return (
    <TextInput
      keyboardType="decimal-pad"
      {...props}
      value={amount}
      onChangeText={(text) => onChangeText?.(enterAmount(text, amount, decimalDigits))}
      onBlur={(event) => {
        const tidy = tidyAmount(amount)
        if (tidy !== amount) onChangeText?.(tidy)
        onBlur?.(event)
      }}
    />
  )
}
BaseAmountInput.displayName = 'BaseAmountInput'
