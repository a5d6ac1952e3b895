/*
 * Turns remote configuration values into the flags and settings of the store, and holds the timing
 * for fetching them. Both readers work on a copy of the current values, so the caller's object
 * stays unchanged and a key without a value keeps what it had. The fetch and the lookup come in as
 * functions.
 */
import { delay } from '@/core/platform'
import type { RemoteConfigValue } from '@/integrations/sdk/remoteConfig'

import { defaultFeatureFlags, type FeatureFlags } from './featureFlagsSlice'
import { defaultFeatureSettings, type FeatureSettings } from './featureSettingsSlice'

type ReadValue = (key: string) => RemoteConfigValue

export const remoteConfigFetchTimeoutMillis = 5_000
export const remoteConfigMinimumFetchIntervalMillis = 30 * 60_000
const waitsBetweenAttempts = [1_000, 2_000]

/**
 * Settings that are no text are serialised: projectConfig {} becomes "{}", while "[]" stays as it
 * is and is not quoted twice.
 */
export const remoteConfigDefaults: Record<string, string | boolean> = {
  ...defaultFeatureFlags,
  ...Object.fromEntries(
    Object.entries(defaultFeatureSettings).map(([key, value]) => [
      key,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]),
  ),
}

/** Tries the fetch up to three times; fails with the last failure. */
export async function fetchRemoteConfigWithRetry(fetch: () => Promise<boolean>): Promise<boolean> {
  for (const wait of waitsBetweenAttempts) {
    try {
      // The await matters: a bare return would let the rejection pass this catch and end the
      // retries.
      return await fetch()
    } catch {
      await delay(wait)
    }
  }
  return fetch()
}

const keysOf = <Row extends object>(row: Row) => Object.keys(row) as (keyof Row & string)[]

export function readFeatureFlags(current: FeatureFlags, read: ReadValue): FeatureFlags {
  const flags = { ...current }
  // Walking the current keys keeps unknown remote names out of the store.
  for (const key of keysOf(current)) {
    const value = read(key)
    // "static" means that neither a remote nor a default value exists; asBoolean would then give
    // false and overwrite the current flag.
    if (value.getSource() !== 'static') flags[key] = value.asBoolean()
  }
  return flags
}

/** A setting whose text is no JSON keeps its current value. */
export function readFeatureSettings(
  current: FeatureSettings,
  read: ReadValue,
  onParseError: (key: string, error: unknown) => void,
): FeatureSettings {
  const settings = { ...current }
  for (const key of keysOf(current)) {
    const value = read(key)
    const text = value.asString()
    // Empty text is skipped before parsing, so it is not reported as a parse error.
    if (value.getSource() === 'static' || !text) continue
    try {
      settings[key] = JSON.parse(text)
    } catch (error) {
      onParseError(key, error)
    }
  }
  return settings
}
