import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import type { Color } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

export interface UiSelectorFieldProps {
  label: string
  /** The current choice; without one the field shows its label. */
  value?: string
  /** Stands before the choice. */
  icon?: ReactNode
  labelColor?: Color
  onPress: () => void
  testID?: string
  disabled?: boolean
}

export function UiSelectorField({
  label,
  value,
  icon,
  labelColor = 'text',
  onPress,
  testID,
  disabled = false,
}: UiSelectorFieldProps) {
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
      {icon}
      <UiText color={value ? 'text' : labelColor} numberOfLines={1} style={styles.value}>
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
    minHeight: 56,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
  },
  value: { flex: 1 },
})
