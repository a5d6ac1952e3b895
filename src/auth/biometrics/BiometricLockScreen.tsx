import { StyleSheet, View } from 'react-native'

import { useAppDispatch } from '@/core/state'
import { maskEmail } from '@/core/text/text'
import { Trans } from '@/i18n/Trans'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { intercomDisplayMessenger, intercomLoginLockedAnonymous } from '@/integrations/support-chat/intercom'
import type { BiometricType } from '@/session/biometrics'
import { useAuth } from '@/session/useAuth'
import { UiButton } from '@/ui/controls/UiButton'
import { UiLink } from '@/ui/controls/UiLink'
import { UiText } from '@/ui/text/UiText'

import { BiometricIcon } from './BiometricIcon'
import { lockErrorAlert } from './lockErrorAlert'
import { LogoutButton } from '../parts/LogoutButton'

interface BiometricLockScreenProps {
  biometricType: BiometricType
  onTryAgain: () => Promise<void>
}

/** What somebody sees who has not passed the prompt: another try, help, or the way out. */
export function BiometricLockScreen({ biometricType, onTryAgain }: BiometricLockScreenProps) {
  const dispatch = useAppDispatch()
  const { email } = useAuth().store

  async function contactSupport() {
    if (await intercomLoginLockedAnonymous()) await intercomDisplayMessenger(dispatch)
  }

  return (
    <View style={styles.screen} testID="biometric-lock-screen">
      <View style={[styles.words, { gap: 8 }]}>
        <AmpBlockView>
          <UiText size={16} font="medium" numberOfLines={1}>
            {maskEmail(email ?? '')}
          </UiText>
        </AmpBlockView>
        <View style={{ gap: 4 }}>
          <UiText tx="biometric.lock-screen.support.question" center />
          <UiText center>
            <Trans
              t="biometric.lock-screen.support.answer"
              components={{
                link: (text) => (
                  <UiLink size={14} onPress={contactSupport} testID="lock-screen-link-support">
                    {text}
                  </UiLink>
                ),
              }}
            />
          </UiText>
        </View>
      </View>
      <View style={[styles.words, { gap: 24 }]}>
        <BiometricIcon type={biometricType} size={48} color="text" />
        <UiText tx={`biometric.lock-screen.hint.${biometricType}`} color="textGray" center />
        <UiButton size="small" onPress={onTryAgain} testID="lock-screen-button-try-again">
          biometric.try-again
        </UiButton>
      </View>
      <LogoutButton variant="link" onError={lockErrorAlert} testID="lock-screen-link-logout" />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 44,
    paddingHorizontal: 16,
    paddingBottom: 24,
  },
  words: { alignItems: 'center', maxWidth: 320 },
})
