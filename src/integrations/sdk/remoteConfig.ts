import { getApps } from '@react-native-firebase/app'
import {
  activate,
  fetchAndActivate,
  getAll,
  getRemoteConfig,
  getValue,
} from '@react-native-firebase/remote-config'

export interface RemoteConfig {
  setSettings(settings: RemoteConfigSettings): Promise<void>
  setDefaults(defaults: RemoteConfigDefaults): Promise<void>
  /** Makes the values of the last fetch current. */
  activate(): Promise<boolean>
  fetchAndActivate(): Promise<boolean>
  getAll(): { [key: string]: RemoteConfigValue }
  getValue(key: string): RemoteConfigValue
}

export interface RemoteConfigSettings {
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

export const remoteConfig: RemoteConfig = {
  async setSettings(settings) {
    getRemoteConfig().settings = settings
  },
  async setDefaults(defaults) {
    getRemoteConfig().defaultConfig = defaults
  },
  activate: async () => activate(getRemoteConfig()),
  fetchAndActivate: async () => fetchAndActivate(getRemoteConfig()),
  getAll: () => (hasProject() ? getAll(getRemoteConfig()) : {}),
  getValue: (key) => (hasProject() ? getValue(getRemoteConfig(), key) : noValue),
}

/** A build without a Firebase project has no values; the library would throw for each. */
function hasProject(): boolean {
  return getApps().length > 0
}

const noValue: RemoteConfigValue = {
  getSource: () => 'static',
  asBoolean: () => false,
  asString: () => '',
}
