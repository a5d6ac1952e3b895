import type { RemoteConfig, RemoteConfigDefaults, RemoteConfigValue } from './remoteConfig'

export type RemoteValues = { [key: string]: string }

export interface RemoteSource {
  fetch(timeout: number): Promise<RemoteValues>
  /** What the last fetch brought, also one of an earlier run. */
  lastFetch(): Promise<RemoteValues>
}

/** Behaves as the service's library does, over values that come from elsewhere. */
export function remoteConfigOver(source: RemoteSource): RemoteConfig {
  let current: RemoteValues = {}
  let defaults: RemoteConfigDefaults = {}
  let timeout = 60_000

  /** Whether this has changed anything. */
  function makeCurrent(values: RemoteValues): boolean {
    const changed = JSON.stringify(current) !== JSON.stringify(values)
    current = values
    return changed
  }

  function getValue(name: string): RemoteConfigValue {
    const remote = current[name]
    const text = remote ?? defaults[name]?.toString()
    return {
      getSource: () => (remote !== undefined ? 'remote' : text !== undefined ? 'default' : 'static'),
      asBoolean: () => /^(1|true|t|yes|y|on)$/i.test(text ?? ''),
      asString: () => text ?? '',
    }
  }

  return {
    async setSettings(settings) {
      timeout = settings.fetchTimeoutMillis
    },
    async setDefaults(values) {
      defaults = values
    },
    activate: async () => makeCurrent(await source.lastFetch()),
    fetchAndActivate: async () => makeCurrent(await source.fetch(timeout)),
    getAll: () =>
      Object.fromEntries(Object.keys({ ...defaults, ...current }).map((name) => [name, getValue(name)])),
    getValue,
  }
}
