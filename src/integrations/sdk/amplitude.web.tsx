/*
 * Plays Amplitude on the web: calls go to the preview, and an event passes through the added
 * plugins before it is sent. track returns at once and hangs the work on one promise chain.
 * Plugins are looked up when an event's turn comes, so one added meanwhile still sees it.
 */
import { View } from 'react-native'

import { call } from '@/device/preview/call'
import { record } from '@/device/preview/calls'

import type { Amplitude, AmplitudeEvent, AmplitudePlugin, ReplayMaskProps } from './amplitude'

let plugins: AmplitudePlugin[] = []
/** Events go out in the order in which they were made, however long a plugin takes. */
let sending: Promise<void> = Promise.resolve()
let device = 1
const session = Date.now()

export const amplitude: Amplitude = {
  init(key, userId, options) {
    // A new init drops the plugins, so add must follow it.
    plugins = []
    return call('amplitude', 'init', [key, userId, options], () => {})
  },
  add: (plugin) =>
    call('amplitude', 'add', [plugin], () => {
      plugins.push(plugin)
    }),
  sessionReplay: (sampleRate) => ({ name: 'session-replay', type: 'enrichment', sampleRate }),
  track(name, properties) {
    const event: AmplitudeEvent = { event_type: name, event_properties: { ...properties } }
    // The catch keeps the chain resolved; after one failed send the later events would otherwise
    // be skipped.
    sending = sending.then(() => send(event)).catch(() => {})
  },
  setUserId: (id) => record('amplitude', 'setUserId', [id]),
  reset() {
    record('amplitude', 'reset')
    // The next getDeviceId gives a new id, device-1 becoming device-2; the session stays.
    device += 1
  },
  getDeviceId: () => `device-${device}`,
  getSessionId: () => session,
}

async function send(event: AmplitudeEvent) {
  let current: AmplitudeEvent | null = event
  for (const plugin of plugins) {
    // A plugin that returns null drops the event, and the plugins after it are not run.
    if (current && plugin.execute) current = await plugin.execute(current)
  }
  if (!current) return
  const { event_type, event_properties } = current
  await call('amplitude', 'track', [event_type, event_properties], () => {})
}

export function ReplayMask({ mask, ...props }: ReplayMaskProps) {
  return <View {...props} {...{ dataSet: { replay: mask } }} />
}
