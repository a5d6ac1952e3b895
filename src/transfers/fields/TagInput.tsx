import { UiInput } from '@/ui/inputs/UiInput'

interface TagInputProps {
  label: string
  value: string
  onChangeText: (text: string) => void
  disabled: boolean
  testID?: string
}

/** A destination tag or a memo: a number, whose blanks never reach the form. */
export function TagInput({ value, onChangeText, ...props }: TagInputProps) {
  return (
    <UiInput
      {...props}
      inputProps={{ value, keyboardType: 'decimal-pad', autoCapitalize: 'none' }}
      onChangeText={(text) => onChangeText(text.replace(/\s/g, ''))}
    />
  )
}
