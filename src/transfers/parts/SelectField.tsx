import { StyleSheet } from 'react-native'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

interface SelectFieldProps {
  placeholder: string
  choice: { iconCode: string; name: string } | undefined
  onPress: () => void
  disabled?: boolean
  testID?: string
}

/** Shows the chosen asset or network, and opens the sheet with the others. */
export function SelectField({ placeholder, choice, onPress, disabled = false, testID }: SelectFieldProps) {
  const { colors } = useTheme()
  return (
    <UiTouchable
      role="button"
      aria-label={choice ? `${placeholder}, ${choice.name}` : placeholder}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      style={[styles.field, { borderColor: colors.inputsBorder, backgroundColor: colors.inputsBackground }]}
    >
      {choice && <CurrencyIcon name={choice.iconCode} size={24} />}
      <UiText color={choice ? 'inputsText' : 'inputsPlaceholder'} numberOfLines={1} style={flex1}>
        {choice?.name ?? placeholder}
      </UiText>
      <Icon name="chevron-down" size={16} color="inputsText" />
    </UiTouchable>
  )
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 56,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
  },
})
