import { googleSignIn } from '@/integrations/sdk/googleSignIn'

/** Lets the next user of this phone choose a Google account of their own. Never fails. */
export async function signOutSocialProviders(): Promise<void> {
  try {
    if (googleSignIn.hasPreviousSignIn()) await googleSignIn.signOut()
  } catch {}
}
