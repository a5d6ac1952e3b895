import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { useAppDispatch, useAppSelector } from '@/core/state'
import { backButton } from '@/device/backButton'
import { keyboard } from '@/device/keyboard'
import { useLocale } from '@/i18n/useLocale'
import { intercomDisplayMessenger, intercomLoginLockedAnonymous } from '@/integrations/support-chat/intercom'
import { UiButton } from '@/ui/controls/UiButton'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'
import Hourglass from '@assets/illustrations/maintenance-hourglass.svg'

import { hideAsyncSplashScreen } from '../splashScreen'

export function MaintenanceScreen() {
  const { t } = useLocale()
  const { colors } = useTheme()
  const dispatch = useAppDispatch()
  const message = useAppSelector((state) => state.applicationStore.maintenance.message)

  // The screens behind it stay as they are, also one that the start picture still covers.
  useEffect(() => {
    hideAsyncSplashScreen()
    keyboard.dismiss()
    return backButton.onPress(() => true)
  }, [])

  async function contactSupport() {
    // The service may not know the user now, so the chat meets a visitor.
    if (await intercomLoginLockedAnonymous()) await intercomDisplayMessenger(dispatch).catch(() => {})
  }

  return (
    <UiScreenContainer safeArea backgroundColor={colors.authBackground} testID="maintenance-screen">
      <View style={[styles.card, { backgroundColor: colors.itemColor }]}>
        <ScrollView bounces={false} contentContainerStyle={styles.notice}>
          <Hourglass width={216} height={120} aria-hidden />
          <UiText size={20} font="medium" center role="heading">
            {t('maintenance-screen.title')}
          </UiText>
          <UiText center>{message || t('maintenance-screen.description')}</UiText>
        </ScrollView>
        <UiScreenContainer.ContentRow column>
          <UiButton type="secondary" fullWidth onPress={contactSupport}>
            maintenance-screen.contact-support
          </UiButton>
        </UiScreenContainer.ContentRow>
      </View>
    </UiScreenContainer>
  )
}

const styles = StyleSheet.create({
  card: { flex: 1, margin: 8, padding: 12, gap: 12, borderRadius: 16 },
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
})
