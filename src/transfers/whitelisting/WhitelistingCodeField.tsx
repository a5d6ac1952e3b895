import { type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiInput } from '@/ui/inputs/UiInput'
import { UiText } from '@/ui/text/UiText'

interface WhitelistingCodeFieldProps {
  label: string
  value: string
  onChangeText: (digits: string) => void
  /** Which code the system should offer. */
  autoComplete: 'email-otp' | '2fa-app-otp'
  disabled: boolean
  testID: string
  /** The hint under the field. */
  children: ReactNode
}

const DIGITS = 6

export function WhitelistingCodeField({
  value,
  onChangeText,
  autoComplete,
  children,
  ...props
}: WhitelistingCodeFieldProps) {
  return (
    <View>
      <UiInput
        {...props}
        type="number"
        inputProps={{ value, autoComplete, keyboardType: 'number-pad', textContentType: 'oneTimeCode' }}
        onChangeText={(digits) => onChangeText(digits.slice(0, DIGITS))}
      />
      <AmpBlockView style={styles.hint}>
        <UiText size={12} color="textGray">
          {children}
        </UiText>
      </AmpBlockView>
    </View>
  )
}

const styles = StyleSheet.create({ hint: { paddingTop: 4, paddingHorizontal: 16 } })
