import { UiInput } from '@/ui/inputs/UiInput'

interface TagInputProps {
  label: string
  value: string
  onChangeText: (text: string) => void
  disabled: boolean
  testID?: string
}

/** A destination tag or a memo. */
export function TagInput({ value, ...props }: TagInputProps) {
  return <UiInput {...props} inputProps={{ value, keyboardType: 'decimal-pad', autoCapitalize: 'none' }} />
}
