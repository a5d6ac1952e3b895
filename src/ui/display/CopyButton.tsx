/*
 * Shows a small copy icon that puts `value` on the clipboard when pressed, and names to a screen
 * reader both the action and what is copied.
 */
import type { StyleProp, ViewStyle } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { useClipboard } from '@/ui/feedback/useClipboard'
import { Icon } from '@/ui/icons/Icon'
import type { Color } from '@/ui/theme/theme'

interface CopyButtonProps {
  /** Tells a screen reader what is copied. */
  label: string
  value: string
  color?: Color
  /** Told first; the copying does not wait for it. */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

export function CopyButton({ label, value, color, onPress, style }: CopyButtonProps) {
  const { t } = useLocale()
  const { copy } = useClipboard()
  return (
    <UiTouchable
      role="button"
      aria-label={`${t('settings-screen.tfa.setup.copy-token')}: ${label}`}
      hitSlop={14}
      onPress={() => {
        onPress?.()
        // Returned so that the press guard in `UiTouchable` can wait for the copying and drop a
        // second tap meanwhile. If `onPress` throws, this line is not reached.
        return copy(value)
      }}
      style={style}
    >
      <Icon name="copy" size={16} color={color} />
    </UiTouchable>
  )
}
