import { useAppDispatch, useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { launchSumSub } from '@/session/launchSumSub'
import { Icon } from '@/ui/icons/Icon'
import { UiRow } from '@/ui/layout/UiRow'

import { UiBanner } from './UiBanner'

/** Once the account is known, the way to identity verification for who has not passed it. */
export function useIsUnverified(): boolean {
  return useAppSelector(
    ({ authStore }) => authStore.initialized && authStore.verificationStatus !== 'verified',
  )
}

export function BannerKyc({ offsetTop, offsetBottom }: { offsetTop?: number; offsetBottom?: number }) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  if (!useIsUnverified()) return null
  return (
    <UiRow column offsetTop={offsetTop} offsetBottom={offsetBottom} styleContainer={{ maxWidth: '100%' }}>
      <UiBanner
        label={t('banners.kyc')}
        icon={<Icon name="user-round-x" size={16} color="bannerText" />}
        onPress={() => void launchSumSub(dispatch).catch(() => {})}
        testID="banner-kyc"
      />
    </UiRow>
  )
}
