import type { StyleProp, ViewStyle } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'

/** Puts an offer away for good. */
export function CloseButton({ onPress, style }: { onPress: () => void; style?: StyleProp<ViewStyle> }) {
  const { t } = useLocale()
  return (
    <UiTouchable
      role="button"
      aria-label={t('settings-screen.delete-account.error-alert.close')}
      hitSlop={12}
      onPress={onPress}
      style={style}
    >
      <Icon name="x" size={16} color="textGray" />
    </UiTouchable>
  )
}
