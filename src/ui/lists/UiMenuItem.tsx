/*
 * Draws one pressable row of a menu. The title takes the free width, and after it come the value's
 * label, the custom content and the arrow, in that order.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

export interface UiMenuItemValue {
  label: string
  /**
   * Without it the label is grey.
   */
  type?: 'success' | 'error' | 'warning'
  /**
   * Goes to the label alone, apart from the row's own onPress.
   */
  onPress?: () => void
}

export interface UiMenuItemProps {
  /** Translated already */
  title: ReactNode
  onPress?: () => void
  value?: UiMenuItemValue
  rightContent?: ReactNode
  showArrow?: boolean
  withBorder?: boolean
  testID?: string
}

/**
 * Has one entry for each type of UiMenuItemValue; a new type needs its colour here too.
 */
const valueColors = { success: 'textSuccess', error: 'textError', warning: 'textWarning' } as const

export function UiMenuItem({
  title,
  onPress,
  value,
  rightContent,
  showArrow = false,
  withBorder = false,
  testID,
}: UiMenuItemProps) {
  const { colors } = useTheme()

  // A value with an empty label draws nothing, even if it has a type or an onPress.
  return (
    <UiTouchable
      role="button"
      onPress={onPress}
      testID={testID}
      style={[
        styles.row,
        { backgroundColor: colors.itemColor },
        withBorder && { borderBottomWidth: 0.5, borderBottomColor: colors.divider },
      ]}
    >
      <View style={styles.title}>
        {typeof title === 'string' ? (
          <UiText font="medium" numberOfLines={2}>
            {title}
          </UiText>
        ) : (
          title
        )}
      </View>
      <View style={styles.end}>
        {value?.label ? (
          <UiText color={value.type ? valueColors[value.type] : 'textGray'} onPress={value.onPress}>
            {value.label}
          </UiText>
        ) : null}
        {rightContent}
        {showArrow && <Icon name="chevron-right" size={14} color="textGray" />}
      </View>
    </UiTouchable>
  )
}

/**
 * The height is a minimum, so that a title of two lines can make the row taller.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
  title: { flex: 1 },
  end: { flexDirection: 'row', alignItems: 'center', gap: 12 },
})
