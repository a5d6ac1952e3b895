import { View, StyleSheet } from 'react-native'

import { i18n } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { UiRow } from '@/ui/layout/UiRow'
import { UiUnorderedListBullet } from '@/ui/lists/UiUnorderedListBullet'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'

import { ReferralSteps } from './ReferralSteps'
import { useReferralProgram } from '../data/referrals/useReferralProgram'

declare module '@/ui/sheets/sheetKinds' {
  interface SheetKinds {
    referralsHistoryInfo: undefined
  }
}

export function BottomSheetReferralsHistoryInfo() {
  const { t } = useLocale()
  const { referralRewardLabel: reward } = useReferralProgram()

  return (
    <BottomSheetInner title={t('settings-screen.referrals.referral-history.info.title')}>
      <BottomSheetBlurScrollView contentContainerStyle={styles.parts}>
        <UiRow column offset={12}>
          <UiText tx="settings-screen.referrals.referral-history.info.status.description" size={16} />
          {t('settings-screen.referrals.referral-history.info.status.items').map(({ title, description }) => (
            <UiRow key={title} offset={12}>
              <View style={styles.bullet}>
                <UiUnorderedListBullet />
              </View>
              <UiSkeleton loading={reward === null} width="70%" height={20}>
                <UiText style={flex1}>
                  <UiText font="medium">{title}</UiText>
                  {` – ${i18n.find(description, { defaultValue: description, reward })}`}
                </UiText>
              </UiSkeleton>
            </UiRow>
          ))}
        </UiRow>
        <ReferralSteps texts="referral-history.info" />
      </BottomSheetBlurScrollView>
    </BottomSheetInner>
  )
}

const styles = StyleSheet.create({
  parts: { gap: 32, paddingBottom: 16 },
  // In line with the badges of the steps.
  bullet: { width: 21, height: 20, alignItems: 'center', justifyContent: 'center' },
})
