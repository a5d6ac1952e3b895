import { StyleSheet } from 'react-native'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { type IconName } from '@/ui/icons/icons'

interface FieldButtonProps {
  icon: IconName
  /** What a screen reader calls it. */
  label: string
  onPress: () => void
  disabled?: boolean
  testID?: string
}

export const FIELD_BUTTON_SIZE = 36

/** An icon at the end of a text field. */
export function FieldButton({ icon, label, ...props }: FieldButtonProps) {
  return (
    <UiTouchable {...props} role="button" aria-label={label} hitSlop={REACH} style={styles.button}>
      <Icon name={icon} size={20} color="inputsText" />
    </UiTouchable>
  )
}

const REACH = { top: 10, bottom: 10, left: 4, right: 4 }

const styles = StyleSheet.create({
  button: {
    width: FIELD_BUTTON_SIZE,
    height: FIELD_BUTTON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    // The icon, not its press area, ends in line with the field's padding.
    start: 8,
  },
})
