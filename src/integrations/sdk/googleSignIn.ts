import { GoogleSignin } from '@react-native-google-signin/google-signin'

export interface GoogleSignIn {
  configure(webClientId: string): void
  /** Lets the system offer its update where the services are missing or too old. */
  requirePlayServices(): Promise<void>
  hasPreviousSignIn(): boolean
  signOut(): Promise<void>
  signIn(): Promise<{ cancelled: boolean; idToken: string | null }>
}

let configured = false

export const googleSignIn: GoogleSignIn = {
  configure(webClientId) {
    configured = true
    GoogleSignin.configure({ webClientId })
  },
  async requirePlayServices() {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true })
  },
  hasPreviousSignIn: () => GoogleSignin.hasPreviousSignIn(),
  async signOut() {
    // Whoever signed in before the last start is signed out only by a library that has been configured since.
    if (!configured) GoogleSignin.configure()
    await GoogleSignin.signOut()
  },
  async signIn() {
    const answer = await GoogleSignin.signIn()
    if (answer.type === 'cancelled') return { cancelled: true, idToken: null }
    return { cancelled: false, idToken: answer.data.idToken }
  },
}
