import { router, useNavigation } from 'expo-router'

import { useLocale } from '@/i18n/useLocale'
import { UiNavigationButton } from '@/ui/controls/UiNavigationButton'
import { Icon } from '@/ui/icons/Icon'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

interface BackButtonProps {
  /** In place of going back. */
  onPress?: () => unknown
  /** Goes here in place of back. */
  href?: string
  /** Goes here when there is nothing to go back to. */
  callbackHref?: string
  buttonIsTouchableOpacity?: boolean
}

export function BackButton({
  onPress,
  href,
  callbackHref = '/home',
  buttonIsTouchableOpacity,
}: BackButtonProps) {
  const { t } = useLocale()
  const navigation = useNavigation()
  const { hideBottomSheet } = useBottomSheet()

  function goBack() {
    if (onPress) return onPress()
    hideBottomSheet()
    if (href) return router.replace({ pathname: href })
    if (navigation.canGoBack()) return navigation.goBack()
    return router.replace({ pathname: callbackHref })
  }

  return (
    <UiNavigationButton
      aria-label={t('settings-screen.statements.period.back')}
      buttonIsTouchableOpacity={buttonIsTouchableOpacity}
      onPress={goBack}
      testID="back-button"
    >
      <Icon name="arrow-left" size={21.33} />
    </UiNavigationButton>
  )
}
