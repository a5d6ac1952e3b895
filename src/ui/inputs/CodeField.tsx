import type { ReactNode } from 'react'
import { View } from 'react-native'

import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiText } from '@/ui/text/UiText'

import { UiInput } from './UiInput'
import { underField } from './underField'

const CODE_LENGTH = 6

interface CodeFieldProps {
  label: string
  value: string
  onChange: (digits: string) => void
  /** Which code the system should offer. */
  autoComplete: 'email-otp' | '2fa-app-otp'
  /** Where the code is to be found. */
  hint: ReactNode
  disabled: boolean
  autoFocus?: boolean
  testID: string
}

/** One of several six-digit codes that a form asks for. A code on its own has the cells of `UiCodeInputInner`. */
export function CodeField({ value, onChange, autoComplete, hint, autoFocus, ...inputProps }: CodeFieldProps) {
  return (
    <View>
      <UiInput
        {...inputProps}
        type="number"
        // No length limit on the field itself: it would cut "12 34 56" before the blanks are gone.
        onChangeText={(digits) => onChange(digits.slice(0, CODE_LENGTH))}
        inputProps={{
          value,
          autoFocus,
          autoComplete,
          keyboardType: 'number-pad',
          textContentType: 'oneTimeCode',
        }}
      />
      <AmpBlockView>
        <UiText size={12} color="textGray" style={underField}>
          {hint}
        </UiText>
      </AmpBlockView>
    </View>
  )
}
