import { config } from '@/core/config'
import { googleSignIn } from '@/integrations/sdk/googleSignIn'
import { signOutSocialProviders } from '@/session/signOutSocialProviders'

/** Lets the user choose a Google account: gives its identity token, or null if they would rather not. */
export async function googleIdToken(): Promise<string | null> {
  googleSignIn.configure(config().googleOAuthWebClientId ?? '')
  await googleSignIn.requirePlayServices()
  // Else Google takes the last account without asking.
  await signOutSocialProviders()

  const { cancelled, idToken } = await googleSignIn.signIn()
  if (cancelled) return null
  if (!idToken) throw new Error('Google gave no identity token')
  return idToken
}
