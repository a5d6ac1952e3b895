/*
 * Draws a box with or without a tick and announces it as a checkbox. A press first sets the state
 * held by useFollowing, then hands the same new value to the parent.
 */
import { StyleSheet, View } from 'react-native'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { useFollowing } from '@/ui/controls/useFollowing'
import { Icon } from '@/ui/icons/Icon'
import { useTheme } from '@/ui/theme/useTheme'

export interface UiCheckboxProps {
  value?: boolean
  /** Without it the box only shows its state. */
  onPress?: (value: boolean) => void
  disabled?: boolean
  'aria-label'?: string
  testID?: string
}

export function UiCheckbox({
  value,
  onPress,
  disabled = false,
  testID,
  'aria-label': label,
}: UiCheckboxProps) {
  const { colors } = useTheme()
  const [shown, setTicked] = useFollowing(value, value !== undefined && !disabled)
  // Without a state the box is drawn and announced as not ticked.
  const ticked = shown ?? false

  // Both calls negate the state of this render, so from an unticked box each gets true.
  const press = () => {
    setTicked(!ticked)
    onPress?.(!ticked)
  }

  // Without onPress no handler is passed on at all. The area of 24 with 10 more on each side makes
  // 44 to touch, around a box of 16.
  return (
    <UiTouchable
      role="checkbox"
      aria-checked={ticked}
      aria-label={label}
      disabled={disabled}
      hitSlop={10}
      onPress={onPress && press}
      testID={testID}
      style={styles.area}
    >
      <View
        style={[
          styles.box,
          { borderColor: colors.checkboxContainerColor },
          ticked ? { backgroundColor: colors.checkboxContainerColor } : styles.empty,
          disabled && styles.disabled,
        ]}
      >
        {ticked && <Icon name="check" size={16} color="checkboxIconColor" />}
      </View>
    </UiTouchable>
  )
}

/**
 * The disabled style comes last in the box's list, so its 0.2 replaces the 0.6 of an empty box.
 */
const styles = StyleSheet.create({
  area: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 16,
    height: 16,
    borderWidth: 1,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  empty: { opacity: 0.6 },
  disabled: { opacity: 0.2 },
})
