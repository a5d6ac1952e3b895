/*
 * Shows verified users a card for the referral program and nothing to others. The program hook
 * supplies the reward label, and the offer is marked as loading while that label is null. The
 * heading and the main button open the same refer-a-friend page, and the round button opens the
 * history.
 */
import { View, StyleSheet } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { useAuth } from '@/session/useAuth'
import {
  navigateToSettingsReferralsReferAFriend,
  navigateToSettingsReferralsReferralHistory,
} from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { flex1, borderRadiusItems } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { useReferralProgram } from '../data/referrals/useReferralProgram'
import { ReferralHero } from '../parts/ReferralHero'
import { ReferralOffer } from '../parts/ReferralOffer'

export function ProfileReferralCard() {
  const { t } = useLocale()
  const { colors } = useTheme()
  const { isVerified } = useAuth()
  // Called before the early return because React needs the same hooks in the same order on every
  // render; moving it below the check would break once isVerified changes while the card is
  // mounted.
  const { referralRewardLabel } = useReferralProgram()
  // Hides the whole card, so the parent can render it without checking the status itself.
  if (!isVerified) return null

  // One handler for heading and button keeps their target the same. The wrapper also keeps the
  // press event out of the navigation call.
  const referAFriend = () => navigateToSettingsReferralsReferAFriend()
  return (
    <View
      style={[borderRadiusItems.styles, { backgroundColor: colors.itemColor }]}
      testID="profile-referral-card"
    >
      <UiTouchable role="button" onPress={referAFriend} style={styles.heading}>
        <UiText
          tx="settings-screen.sections.referral-program.title"
          uppercase
          color="textGray"
          style={flex1}
        />
        <Icon name="arrow-right" size={16} color="text" />
      </UiTouchable>
      <ReferralHero />
      <View style={styles.words}>
        <ReferralOffer
          size="small"
          rewardLabel={referralRewardLabel}
          loading={referralRewardLabel === null}
        />
        <UiRow offset={8}>
          <View style={flex1}>
            <UiButton fullWidth onPress={referAFriend} testID="profile-referral-button-refer">
              settings-screen.referrals.refer-a-friend.title
            </UiButton>
          </View>
          <UiButton
            type="secondary"
            circle
            aria-label={t('settings-screen.referrals.referral-history.title')}
            onPress={() => navigateToSettingsReferralsReferralHistory()}
            testID="profile-referral-button-history"
          >
            <Icon name="history" size={16} color="text" />
          </UiButton>
        </UiRow>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingTop: 4,
    paddingHorizontal: 12,
  },
  words: { gap: 16, paddingVertical: 16, paddingHorizontal: 12 },
})
