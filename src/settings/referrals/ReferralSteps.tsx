import { useLocale } from '@/i18n/useLocale'
import { UiNumber } from '@/ui/display/UiNumber'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'

/** What a friend has to do before the reward is paid. */
export function ReferralSteps({ texts }: { texts: 'refer-a-friend' | 'referral-history.info' }) {
  const { t } = useLocale()
  return (
    <UiRow column offset={16}>
      <UiText
        tx={`settings-screen.referrals.${texts}.steps.title`}
        size={16}
        font="medium"
        center
        role="heading"
      />
      {t(`settings-screen.referrals.${texts}.steps.items`).map((step, index) => (
        <UiRow key={step} offset={12}>
          <UiNumber value={index + 1} />
          <UiText style={flex1}>{step}</UiText>
        </UiRow>
      ))}
    </UiRow>
  )
}
