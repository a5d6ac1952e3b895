/*
 * Plays the phone's biometrics from the lock that is chosen in the preview settings. The queries
 * look that lock up anew, and the prompt becomes a dialog whose answer decides the result. An open
 * prompt leaves its closing function in a module variable, through which cancel reaches it.
 */
import type { BiometricKind, Biometrics, SecurityLevel } from '@/device/biometrics'
import { isActive } from '@/device/preview/activity'
import { call } from '@/device/preview/call'
import { openDialog } from '@/device/preview/dialogs'
import { settings } from '@/device/preview/settings'
import type { Settings } from '@/device/preview/types'

/** What each lock that the phone may offer means to the app. */
const locks: Record<
  Settings['biometrics'],
  { level: SecurityLevel; enrolled: boolean; kinds: BiometricKind[] }
> = {
  none: { level: 0, enrolled: false, kinds: [] },
  passcode: { level: 1, enrolled: false, kinds: [] },
  notEnrolled: { level: 1, enrolled: false, kinds: ['fingerprint'] },
  fingerprint: { level: 3, enrolled: true, kinds: ['fingerprint'] },
  face: { level: 2, enrolled: true, kinds: ['face'] },
  iris: { level: 3, enrolled: true, kinds: ['iris'] },
}

const lock = () => locks[settings().biometrics]

/**
 * Does nothing until a prompt has opened; each prompt then puts its own in place.
 */
let cancel = () => {}

export const biometrics: Biometrics = {
  securityLevel: () => call('biometrics', 'securityLevel', [], () => lock().level),
  // With "notEnrolled" this is true while isEnrolled is false.
  hasHardware: () => call('biometrics', 'hasHardware', [], () => lock().kinds.length > 0),
  isEnrolled: () => call('biometrics', 'isEnrolled', [], () => lock().enrolled),
  // A copy, so that a caller who changes the list leaves the table as it is.
  kinds: () => call('biometrics', 'kinds', [], () => [...lock().kinds]),
  prompt: (texts) =>
    call('biometrics', 'prompt', [texts], async () => {
      // "passcode" has level 1 and so still gets a prompt, since the device secret is accepted
      // too.
      if (lock().level === 0 || !isActive()) return false
      const choice = await new Promise<string>((resolve) => {
        const question = { service: 'biometrics', title: texts.message, dismiss: 'Fail' }
        const close = openDialog({ ...question, choices: ['Pass', 'Fail', 'Throw'] }, (answer) =>
          resolve(answer.choice),
        )
        // Resolves as well as closes, so that the waiting prompt ends with false. Once it has been
        // answered, the second resolve has no effect.
        cancel = () => {
          close()
          resolve('Fail')
        }
      })
      if (choice === 'Throw') throw new Error('The biometric prompt broke off')
      return choice === 'Pass'
    }),
  cancel: () => call('biometrics', 'cancel', [], () => cancel()),
}
