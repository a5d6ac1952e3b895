import axios from 'axios'

import { buildConfig } from '@/device/buildConfig'
import { network } from '@/device/network'
import { call } from '@/device/preview/call'
import { onNewPhone } from '@/device/preview/lifetime'
import { readStored, storage } from '@/device/preview/storage'

import type { RemoteConfig, RemoteConfigDefaults, RemoteConfigValue } from './remoteConfig'

const key = 'phone.remoteConfig'

type Values = { [key: string]: string }

/** Kept over a restart, as the service keeps its last fetch. */
let fetched = readStored<Values>(key, {})
let current: Values = {}
let defaults: RemoteConfigDefaults = {}
let timeout = 60_000

onNewPhone(() => {
  fetched = {}
  current = {}
})

export const remoteConfig: RemoteConfig = {
  setSettings: (settings) =>
    call('remoteConfig', 'setSettings', [settings], () => {
      timeout = settings.fetchTimeoutMillis
    }),
  setDefaults: (values) =>
    call('remoteConfig', 'setDefaults', [values], () => {
      defaults = values
    }),
  activate: () => call('remoteConfig', 'activate', [], activateFetched),
  fetchAndActivate: () =>
    call('remoteConfig', 'fetchAndActivate', [], async () => {
      const address = `${String(buildConfig.extra().api?.url ?? '')}/sandbox/remote-configuration`
      const { data } = await axios.get<Values>(address, { adapter: network.adapter, timeout })
      fetched = data
      storage.setItem(key, JSON.stringify(fetched))
      return activateFetched()
    }),
  getAll: () =>
    Object.fromEntries(Object.keys({ ...defaults, ...current }).map((name) => [name, valueOf(name)])),
  getValue: valueOf,
}

/** Whether this has changed anything. */
function activateFetched(): boolean {
  const changed = JSON.stringify(current) !== JSON.stringify(fetched)
  current = fetched
  return changed
}

function valueOf(name: string): RemoteConfigValue {
  const remote = current[name]
  const text = remote ?? defaults[name]?.toString()
  return {
    getSource: () => (remote !== undefined ? 'remote' : text !== undefined ? 'default' : 'static'),
    asBoolean: () => /^(1|true|t|yes|y|on)$/i.test(text ?? ''),
    asString: () => text ?? '',
  }
}
