import {
  activate,
  fetchAndActivate,
  getAll,
  getRemoteConfig,
  getValue,
} from '@react-native-firebase/remote-config'

import { buildConfig } from '@/device/buildConfig'
import { keyValueStore } from '@/device/keyValueStore'

import { fetchSandboxValues } from './fetchSandboxValues'
import { remoteConfigOver, type RemoteSource } from './remoteConfigOver'

export interface RemoteConfig {
  setSettings(settings: RemoteConfigSettings): Promise<void>
  setDefaults(defaults: RemoteConfigDefaults): Promise<void>
  /** Makes the values of the last fetch current. */
  activate(): Promise<boolean>
  fetchAndActivate(): Promise<boolean>
  getAll(): { [key: string]: RemoteConfigValue }
  getValue(key: string): RemoteConfigValue
}

interface RemoteConfigSettings {
  minimumFetchIntervalMillis: number
  fetchTimeoutMillis: number
}

export type RemoteConfigDefaults = { [key: string]: string | number | boolean }

export interface RemoteConfigValue {
  /** "static": neither fetched nor among the defaults. */
  getSource(): 'static' | 'default' | 'remote'
  asBoolean(): boolean
  asString(): string
}

const service: RemoteConfig = {
  async setSettings(settings) {
    getRemoteConfig().settings = settings
  },
  async setDefaults(defaults) {
    getRemoteConfig().defaultConfig = defaults
  },
  activate: async () => activate(getRemoteConfig()),
  fetchAndActivate: async () => fetchAndActivate(getRemoteConfig()),
  getAll: () => getAll(getRemoteConfig()),
  getValue: (key) => getValue(getRemoteConfig(), key),
}

const sandboxKey = 'sandboxRemoteConfig'

const sandbox: RemoteSource = {
  async fetch(timeout) {
    const values = await fetchSandboxValues(timeout)
    await keyValueStore.set(sandboxKey, JSON.stringify(values))
    return values
  },
  lastFetch: async () => JSON.parse((await keyValueStore.get(sandboxKey)) ?? '{}'),
}

const nowhere: RemoteSource = { fetch: async () => ({}), lastFetch: async () => ({}) }

const { api, app } = buildConfig.extra()

// Without a Firebase project the library throws at every call.
export const remoteConfig = app?.firebase ? service : remoteConfigOver(api?.prod ? nowhere : sandbox)
