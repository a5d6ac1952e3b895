import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Modal, StyleSheet, View } from 'react-native'
import { useReducedMotion } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { useAppSelector } from '@/core/state'
import { ENames, setSecureStorage } from '@/core/storage/secureStorage'
import { appState } from '@/device/appState'
import { backButton } from '@/device/backButton'
import { i18n } from '@/i18n/i18n'
import { biometricAllowAnalytics } from '@/integrations/analytics/taps'
import { logout } from '@/session/authActions'
import {
  authentication,
  getBiometryState,
  isBiometricOn,
  markBiometrySeen,
  registerAuthenticationAttempt,
  resetAuthenticationAttempts,
  supportedAuthenticationType,
  type BiometricType,
} from '@/session/biometrics'
import { safeAlert } from '@/ui/alerts/safeAlert'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useTheme } from '@/ui/theme/useTheme'

import { BiometricLockScreen } from './BiometricLockScreen'
import { BiometricOffer } from './BiometricOffer'
import { lockErrorAlert } from './lockErrorAlert'

interface BiometricAuthModalProps {
  /** The user has passed the prompt, or declined the offer. */
  success: () => void
  /** The app is locked already: there is nothing to offer, whatever the phone remembers. */
  locked?: boolean
}

/** "prompting": nothing but the phone's own prompt shows. */
type GateView = 'prompting' | 'offer' | 'lock-screen'

/** Lets only the phone's owner pass: asks for its credential, or offers to do so from now on. */
export function BiometricAuthModal({ success, locked = false }: BiometricAuthModalProps) {
  const run = useActionRunner()
  const { colors } = useTheme()
  const insets = useSafeAreaInsets()
  const still = useReducedMotion()
  const scanning = useAppSelector((state) => state.applicationStore.qrCodeActiveAndroid)
  const [view, setView] = useState<GateView>('prompting')
  const [type, setType] = useState<BiometricType>('devicePasscode')
  const started = useRef(false)
  const gone = useRef(false)

  async function begin() {
    getBiometryState().catch(() => {})
    setType(await supportedAuthenticationType().catch(() => 'devicePasscode' as const))
    // A phone that does not say whether the lock is on gets no offer that could be declined.
    if (locked || (await isBiometricOn().catch(() => true))) await unlock()
    else setView('offer')
  }

  const start = useEffectEvent(() => {
    // Behind another app the prompt would not open.
    if (scanning || started.current || appState.current() !== 'active') return
    started.current = true
    void begin()
  })
  useEffect(() => {
    start()
    return appState.onChange(() => start())
  }, [scanning])
  // The way back leads nowhere: neither out of the gate, nor through what lies beneath it.
  useEffect(() => backButton.onPress(() => true), [])
  useEffect(() => {
    gone.current = false
    return () => {
      gone.current = true
    }
  }, [])

  async function unlock() {
    if (await registerAuthenticationAttempt()) {
      setView('lock-screen')
      await signOut()
    } else if (!(await prompt())) {
      setView('lock-screen')
    }
  }

  async function prompt(): Promise<boolean> {
    const passed = await authentication()
    // The session may have ended under the prompt: there is nothing to open any more.
    if (passed && !gone.current) await pass()
    return passed
  }

  async function pass() {
    void resetAuthenticationAttempts()
    await setSecureStorage(ENames.useBiometric, 'true')
    // Not waited for: whoever leaves meanwhile would find the app open on return.
    markBiometrySeen().catch(() => {})
    biometricAllowAnalytics()
    success()
  }

  async function signOut() {
    const left = await run(logout(), lockErrorAlert)
    if (left !== null) safeAlert('', i18n.t('api-errors.not_authenticated'))
  }

  if (scanning) return null
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={still ? 'fade' : 'slide'}
      onRequestClose={() => {}}
    >
      <View
        // The focus goes to the card, not to its first link.
        tabIndex={-1}
        style={[
          styles.card,
          { backgroundColor: colors.authBackground, paddingTop: insets.top, paddingBottom: insets.bottom },
        ]}
      >
        {view === 'offer' && (
          <BiometricOffer
            biometricType={type}
            onTurnOn={async () => void (await prompt())}
            onDecline={success}
          />
        )}
        {view === 'lock-screen' && <BiometricLockScreen biometricType={type} onTryAgain={unlock} />}
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({ card: { flex: 1 } })
