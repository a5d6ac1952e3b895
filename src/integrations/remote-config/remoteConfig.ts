import { dispatch, getState } from '@/core/state'
import { sentry } from '@/integrations/monitoring/sentry'
import { remoteConfig } from '@/integrations/sdk/remoteConfig'

import { setFeatureFlags, type FeatureFlags } from './featureFlagsSlice'
import { setFeatureSettings, type FeatureSettings } from './featureSettingsSlice'
import {
  fetchRemoteConfigWithRetry,
  readFeatureFlags,
  readFeatureSettings,
  remoteConfigDefaults,
  remoteConfigFetchTimeoutMillis,
  remoteConfigMinimumFetchIntervalMillis,
} from './remoteValues'

let pendingRefresh: Promise<boolean> | undefined
let fallbackReported = false

/** Makes the values of the last run current, before anything is fetched. Never fails. */
export async function setupRemoteConfig(): Promise<void> {
  try {
    await remoteConfig.setSettings({
      minimumFetchIntervalMillis: remoteConfigMinimumFetchIntervalMillis,
      fetchTimeoutMillis: remoteConfigFetchTimeoutMillis,
    })
    await remoteConfig.setDefaults(remoteConfigDefaults)
    await remoteConfig.activate()
  } catch (error) {
    sentry.captureException(error)
  }
}

/** Fetches the remote values; everyone who asks during a fetch shares it. Never fails: false after three attempts. */
export function refreshRemoteConfig(): Promise<boolean> {
  pendingRefresh ??= fetchRemoteConfigWithRetry(() => remoteConfig.fetchAndActivate())
    .catch((error: unknown) => {
      reportFailedFetch(error instanceof Error ? error.message : String(error))
      return false
    })
    .catch(() => false)
    .finally(() => {
      pendingRefresh = undefined
    })
  return pendingRefresh
}

function reportFailedFetch(reason: string): void {
  sentry.addBreadcrumb({
    category: 'remoteConfig',
    message: `Remote Config fetch failed: ${reason}`,
    level: 'warning',
  })
  const hasRemoteValues = Object.values(remoteConfig.getAll()).some((value) => value.getSource() === 'remote')
  if (fallbackReported || hasRemoteValues) return
  fallbackReported = true
  sentry.captureException(new Error('Remote Config fetch failed, using default values'), {
    extra: { lastError: reason },
  })
}

export function getAllRemoteFeatureFlags(current: FeatureFlags): FeatureFlags {
  return readFeatureFlags(current, (key) => remoteConfig.getValue(key))
}

export function getAllRemoteSettings(current: FeatureSettings): FeatureSettings {
  return readFeatureSettings(
    current,
    (key) => remoteConfig.getValue(key),
    (key, error) => {
      sentry.addBreadcrumb({
        category: 'remoteConfig',
        message: `Error parsing "${key}" from Remote Config`,
        level: 'error',
      })
      sentry.captureException(error)
    },
  )
}

/** Copies the current remote values into the store: what screens read. */
export function applyRemoteConfig(): void {
  dispatch(setFeatureFlags(getAllRemoteFeatureFlags(getState().featureFlags.flags)))
  dispatch(setFeatureSettings(getAllRemoteSettings(getState().settings.settings)))
}

/** Fetches the remote values and copies them into the store, also after a failed fetch. Never fails. */
export async function refreshFeatures(): Promise<void> {
  try {
    await refreshRemoteConfig()
    applyRemoteConfig()
  } catch (error) {
    sentry.captureException(error)
  }
}
