import type { TextInputProps } from 'react-native'

import { UiInput, type UiInputProps } from '@/ui/inputs/UiInput'

interface EmailInputProps extends Pick<UiInputProps, 'label' | 'onChangeText' | 'disabled' | 'testID'> {
  value: string
  inputProps?: UiInputProps['inputProps']
  onSubmitEditing: TextInputProps['onSubmitEditing']
}

/** An e-mail address, with the keyboard and the autofill for it. */
export function EmailInput({ value, inputProps, onSubmitEditing, ...props }: EmailInputProps) {
  return (
    <UiInput
      {...props}
      inputProps={{
        value,
        autoCapitalize: 'none',
        keyboardType: 'email-address',
        autoComplete: 'email',
        textContentType: 'username',
        returnKeyType: 'next',
        submitBehavior: 'submit',
        onSubmitEditing,
        ...inputProps,
      }}
    />
  )
}
