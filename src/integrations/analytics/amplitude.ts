import { config } from '@/core/config'
import { redact } from '@/core/redact'
import { getDataAsyncStorage } from '@/core/storage/asyncStorage'
import { amplitude, type AmplitudePlugin, type AmplitudeProperties } from '@/integrations/sdk/amplitude'

const redactSensitive: AmplitudePlugin = {
  name: 'redact-sensitive',
  type: 'enrichment',
  async execute(event) {
    if (event.event_properties) event.event_properties = redact(event.event_properties)
    if (event.user_properties) event.user_properties = redact(event.user_properties)
    return event
  },
}

let ready = false

/** Starts product analytics. No event leaves before both plugins are in place; a failure reaches the caller. */
export async function initAmplitude(): Promise<void> {
  const { amplitudeApiKey } = config()
  if (!amplitudeApiKey) return
  const cached = await getDataAsyncStorage()
  await amplitude.init(amplitudeApiKey, cached?.account?.id, { serverZone: 'EU' })
  await amplitude.add(redactSensitive)
  await amplitude.add(amplitude.sessionReplay(1))
  ready = true
}

export function trackAmplitude(name: string, properties: AmplitudeProperties): void {
  if (ready) amplitude.track(name, properties)
}

export function getAmplitudeIds(): { deviceId?: string; sessionId?: number } | undefined {
  return ready ? { deviceId: amplitude.getDeviceId(), sessionId: amplitude.getSessionId() } : undefined
}

/** Without an id the service forgets who was there, the device's own id included. */
export function setAmplitudeUserId(id: string | null): void {
  if (!ready) return
  if (id) amplitude.setUserId(id)
  else amplitude.reset()
}
