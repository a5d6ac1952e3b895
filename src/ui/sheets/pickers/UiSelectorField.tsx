import { StyleSheet } from 'react-native'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

export interface UiSelectorFieldProps {
  label: string
  /** The current choice; without one the field shows its label. */
  value?: string
  onPress: () => void
  testID?: string
  disabled?: boolean
}

export function UiSelectorField({ label, value, onPress, testID, disabled = false }: UiSelectorFieldProps) {
  const { colors } = useTheme()

  return (
    <UiTouchable
      role="button"
      aria-label={value ? `${label}, ${value}` : label}
      disabled={disabled}
      testID={testID}
      onPress={onPress}
      style={[styles.field, { borderColor: colors.inputsBorder, backgroundColor: colors.background }]}
    >
      <UiText numberOfLines={1} style={styles.value}>
        {value || label}
      </UiText>
      <Icon name="chevron-down" size={16} color="text" />
    </UiTouchable>
  )
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 56,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
  },
  value: { flex: 1 },
})
