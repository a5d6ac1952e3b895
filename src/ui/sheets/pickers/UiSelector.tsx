import { UiSelectorField } from './UiSelectorField'
import { useBottomSheet } from '../useBottomSheet'

export interface UiSelectorProps<Value> {
  label: string
  /** Title and explanation of the sheet with the options. */
  title: string
  helper?: string
  value: Value | undefined
  options: readonly { value: Value; label: string; testID: string }[]
  onChange: (value: Value) => void
  testID?: string
  disabled?: boolean
}

/** A field that shows the current choice and offers the others in a sheet. */
export function UiSelector<Value>({
  label,
  title,
  helper,
  value: current,
  options,
  onChange,
  testID,
  disabled,
}: UiSelectorProps<Value>) {
  const { showBottomSheet } = useBottomSheet()

  const choose = () =>
    showBottomSheet('selector', {
      title,
      helper,
      options: options.map((option) => ({
        label: option.label,
        selected: option.value === current,
        testID: option.testID,
        onPress: () => onChange(option.value),
      })),
    })

  return (
    <UiSelectorField
      label={label}
      value={options.find((option) => option.value === current)?.label}
      testID={testID}
      disabled={disabled}
      onPress={choose}
    />
  )
}
