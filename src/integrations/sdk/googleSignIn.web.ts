/*
 * Plays Google sign-in on the web with a dialog and one stored account. Choosing an account stores
 * it, hasPreviousSignIn looks for it and signOut removes it. configure is only recorded, so the
 * other methods do not depend on it having run.
 */
import { call } from '@/device/preview/call'
import { record } from '@/device/preview/calls'
import { ask } from '@/device/preview/dialogs'
import { settings } from '@/device/preview/settings'
import { readStored, storage } from '@/device/preview/storage'

import type { GoogleSignIn } from './googleSignIn'

/** The account that Google's services remember, also over a restart. */
const key = 'phone.googleAccount'

export const googleSignIn: GoogleSignIn = {
  configure: (webClientId) => record('googleSignIn', 'configure', [webClientId]),
  requirePlayServices: () => call('googleSignIn', 'requirePlayServices', [], () => {}),
  hasPreviousSignIn() {
    record('googleSignIn', 'hasPreviousSignIn')
    return readStored<string | null>(key, null) !== null
  },
  signOut: () => call('googleSignIn', 'signOut', [], () => storage.removeItem(key)),
  signIn: () =>
    call('googleSignIn', 'signIn', [], async () => {
      const { choice } = await ask({
        service: 'googleSignIn',
        title: 'Choose a Google account',
        choices: [...settings().accounts, 'No token', 'Error', 'Cancel'],
        dismiss: 'Cancel',
        covers: true,
      })
      if (choice === 'Cancel') return { cancelled: true, idToken: null }
      if (choice === 'Error') throw new Error('Google sign-in failed')
      // Returns before an account is stored, so hasPreviousSignIn answers as it did before.
      if (choice === 'No token') return { cancelled: false, idToken: null }
      storage.setItem(key, JSON.stringify(choice))
      return { cancelled: false, idToken: `google-${choice.replace(/@example\.com$/, '')}` }
    }),
}
