import { config } from '@/core/config'
import { links } from '@/device/links'

/** Hands the key to an authenticator app; on a phone without one, shows where to get it. */
export async function openProvisioningLinkOrAuthenticator(provisioningUrl: string): Promise<void> {
  try {
    await links.open(provisioningUrl)
  } catch (error) {
    const storePath = config().authenticatorAndroidStorePath
    if (!storePath) throw error
    await links.open(`market://${storePath}`).catch(() => links.open(`https://${storePath}`))
  }
}
