/*
 * Draws a cross whose spoken name includes what it closes; hiding or remembering anything is up to
 * `onPress`.
 */
import type { StyleProp, ViewStyle } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'

interface CloseButtonProps {
  /** What it closes, translated already. */
  label: string
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

/** Puts an offer away for good. */
export function CloseButton({ label, onPress, style }: CloseButtonProps) {
  const { t } = useLocale()
  // `hitSlop` widens the small target: a 16 point icon with 12 on each side can be pressed over
  // 40.
  return (
    <UiTouchable
      role="button"
      aria-label={`${t('settings-screen.delete-account.error-alert.close')}: ${label}`}
      hitSlop={12}
      onPress={onPress}
      style={style}
    >
      <Icon name="x" size={16} color="textGray" />
    </UiTouchable>
  )
}
