import { useAppSelector } from '@/core/state'
import { getInitials } from '@/core/text/text'
import { useLocale } from '@/i18n/useLocale'
import { walletMainProfileTap } from '@/integrations/analytics/taps'
import type { Color } from '@/ui/theme/theme'

import { navigateToSettings } from '../navigation'
import { UiAvatar } from './UiAvatar'

export function ProfileButton({ backgroundColor }: { backgroundColor?: Color }) {
  const { t } = useLocale()
  const name = useAppSelector(({ authStore }) =>
    authStore.verificationStatus === 'verified' ? authStore.name : '',
  )

  function openProfile() {
    void walletMainProfileTap()
    navigateToSettings()
  }

  return (
    <UiAvatar
      aria-label={t('settings-screen.header.title')}
      initials={getInitials(name ?? '')}
      onPress={openProfile}
      backgroundColor={backgroundColor}
      haptic
      glass
      testID="profile-button"
    />
  )
}
