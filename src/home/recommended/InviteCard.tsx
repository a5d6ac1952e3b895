/*
 * Draws the card that invites friends, with a button that copies the referral link. A verified
 * user sees a skeleton until the program arrives or its request has ended without one; anyone else
 * sees the card at once. Without a link, a press opens the referral screen after a failure and
 * otherwise calls checkVerification.
 */
import { useState } from 'react'

import { useVerification } from '@/auth/verification/useVerification'
import { useLocale } from '@/i18n/useLocale'
import { useAuth } from '@/session/useAuth'
import { useReferralProgram } from '@/settings/data/referrals/useReferralProgram'
import { navigateToSettingsReferralsReferAFriend } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { useClipboard } from '@/ui/feedback/useClipboard'
import { Icon } from '@/ui/icons/Icon'

import { RecommendedCard } from './RecommendedCard'

/** Never shown: it takes the reward's room while the invitation loads. */
const AS_WIDE_AS_A_REWARD = '00 USDT'

export function InviteCard() {
  const { t } = useLocale()
  const { isVerified } = useAuth()
  const { copy } = useClipboard()
  const { checkVerification } = useVerification()
  const { program, referralLink, referralRewardLabel, isLoadingProgram } = useReferralProgram()
  const [asked, setAsked] = useState(false)
  // Remembers that a request has been under way. Before it starts there is neither loading nor a
  // program, which would otherwise pass for a failure. The check on `asked` keeps this update
  // during render from repeating.
  if (isLoadingProgram && !asked) setAsked(true)
  const failed = asked && !isLoadingProgram && !program
  const loading = isVerified && !program && !failed
  const reward = loading ? AS_WIDE_AS_A_REWARD : (referralRewardLabel ?? '')

  function invite() {
    if (referralLink) return copy(referralLink)
    // That screen asks for the invitation again.
    return failed ? navigateToSettingsReferralsReferAFriend() : checkVerification()
  }

  // The spaces in the reward become non-breaking, so that an amount and its currency stay on one
  // line.
  return (
    <RecommendedCard
      background="cardMint"
      titleOffset={8}
      loading={loading}
      title={
        loading || program?.link.code
          ? t('home-screen.recommended.invite.title', { reward: reward.replaceAll(' ', '\u00A0') })
          : t('settings-screen.referrals.refer-a-friend.title')
      }
      text={t('home-screen.recommended.invite.text')}
      button={
        <UiButton size="small" rightIcon={<Icon name="copy" size={16} color="lightText" />} onPress={invite}>
          home-screen.recommended.invite.button
        </UiButton>
      }
    />
  )
}
