import { config, isProdEnv } from '@/core/config'
import { getState } from '@/core/state'
import { deviceInfo } from '@/device/deviceInfo'
import { links } from '@/device/links'
import { refreshFeatures } from '@/integrations/remote-config/remoteConfig'

import { isVersionNewer } from './isVersionNewer'

/** Whether the store has a newer build that users should get. */
export async function checkStoreUpdate(): Promise<boolean> {
  if (!config().playStoreUrl) return false
  await refreshFeatures()
  // Remote JSON may hold anything.
  const remote: { storeVersion?: unknown; storeUpdateVisible?: unknown } = Object(
    getState().settings.settings.projectConfig,
  )
  return (
    (isProdEnv || remote.storeUpdateVisible === true) &&
    typeof remote.storeVersion === 'string' &&
    isVersionNewer(remote.storeVersion, deviceInfo.appVersion)
  )
}

/** Opens the app's page in the store's own app, or else in the browser. */
export async function openStore(): Promise<void> {
  const page = config().playStoreUrl?.replace(/^https:\/\//, '')
  if (!page) return
  try {
    await links.open(`market://${page}`)
  } catch {
    await links.open(`https://${page}`)
  }
}
