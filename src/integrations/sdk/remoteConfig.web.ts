import { call } from '@/device/preview/call'
import { onNewPhone } from '@/device/preview/lifetime'
import { readStored, storage } from '@/device/preview/storage'

import { fetchSandboxValues } from './fetchSandboxValues'
import type { RemoteConfig } from './remoteConfig'
import { remoteConfigOver, type RemoteSource, type RemoteValues } from './remoteConfigOver'

const key = 'phone.remoteConfig'

const sandbox: RemoteSource = {
  async fetch(timeout) {
    const values = await fetchSandboxValues(timeout)
    storage.setItem(key, JSON.stringify(values))
    return values
  },
  lastFetch: async () => readStored<RemoteValues>(key, {}),
}

let service = remoteConfigOver(sandbox)

onNewPhone(() => {
  service = remoteConfigOver(sandbox)
})

export const remoteConfig: RemoteConfig = {
  setSettings: (settings) =>
    call('remoteConfig', 'setSettings', [settings], () => service.setSettings(settings)),
  setDefaults: (values) => call('remoteConfig', 'setDefaults', [values], () => service.setDefaults(values)),
  activate: () => call('remoteConfig', 'activate', [], service.activate),
  fetchAndActivate: () => call('remoteConfig', 'fetchAndActivate', [], service.fetchAndActivate),
  getAll: () => service.getAll(),
  getValue: (name) => service.getValue(name),
}
