import { useState } from 'react'
import { View } from 'react-native'

import { type ValidationMessage } from '@/core/forms/validation'
import { noWhiteSpaces } from '@/core/text/text'
import { UiLink } from '@/ui/controls/UiLink'
import { useClipboard } from '@/ui/feedback/useClipboard'
import { FieldMessage } from '@/ui/inputs/FieldMessage'
import { UiInput } from '@/ui/inputs/UiInput'

import { onlyDigits } from '../data/onlyDigits'

interface BankInputProps {
  label: string
  value: string
  /** Takes digits only, and so many of them. Without it, letters and digits: an IBAN. */
  digits?: number
  onChangeText: (text: string) => void
  onBlur?: () => void
  disabled: boolean
  error?: ValidationMessage
}

/** A number of a bank account, typed or pasted; blanks and hyphens never reach the form. */
export function BankInput({ value, digits, onChangeText, error, ...props }: BankInputProps) {
  const { paste } = useClipboard()
  const [linkWidth, setLinkWidth] = useState(0)

  // No length limit on the field itself: it would cut "20-00-52" before the hyphens are gone.
  const change = (text: string) =>
    onChangeText(digits ? onlyDigits(text).slice(0, digits) : noWhiteSpaces(text))
  /** One digit too many is not taken: within the number it would push the last one out. */
  function type(text: string) {
    const exceeds = value.length === digits && onlyDigits(text).length === digits + 1
    if (!exceeds) change(text)
  }

  return (
    <View>
      <UiInput
        {...props}
        inputProps={{ value, autoCapitalize: 'none', keyboardType: digits ? 'number-pad' : 'default' }}
        inputStyle={{ paddingEnd: linkWidth + 24 }}
        onChangeText={type}
        error={error !== undefined}
      >
        <View onLayout={({ nativeEvent }) => setLinkWidth(nativeEvent.layout.width)}>
          <UiLink size={14} onPress={async () => props.disabled || change(await paste())}>
            withdrawal-screen.paste
          </UiLink>
        </View>
      </UiInput>
      <FieldMessage message={error} />
    </View>
  )
}
