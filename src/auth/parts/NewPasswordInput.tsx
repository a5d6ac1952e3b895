import type { TextInputProps } from 'react-native'

import { passwordRules } from '@/core/forms/rules'
import { UiInput, type UiInputProps } from '@/ui/inputs/UiInput'

interface NewPasswordInputProps extends Pick<UiInputProps, 'label' | 'onChangeText' | 'disabled' | 'testID'> {
  value: string
  inputProps?: UiInputProps['inputProps']
  onSubmitEditing: TextInputProps['onSubmitEditing']
}

/** A password to be chosen: the phone may make one up and keep it. */
export function NewPasswordInput({ value, inputProps, onSubmitEditing, ...props }: NewPasswordInputProps) {
  return (
    <UiInput
      {...props}
      inputProps={{
        value,
        secureTextEntry: true,
        autoCapitalize: 'none',
        autoComplete: 'new-password',
        textContentType: 'newPassword',
        passwordRules,
        onSubmitEditing,
        ...inputProps,
      }}
    />
  )
}
