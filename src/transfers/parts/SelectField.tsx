import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { UiSelectorField } from '@/ui/sheets/pickers/UiSelectorField'

interface SelectFieldProps {
  placeholder: string
  choice: { iconCode: string; name: string } | undefined
  onPress: () => void
  disabled?: boolean
  testID?: string
}

/** Shows the chosen asset or network, and opens the sheet with the others. */
export function SelectField({ placeholder, choice, ...field }: SelectFieldProps) {
  return (
    <UiSelectorField
      {...field}
      label={placeholder}
      labelColor="inputsPlaceholder"
      value={choice?.name}
      icon={choice && <CurrencyIcon name={choice.iconCode} size={24} />}
    />
  )
}
