import {
  add,
  getDeviceId,
  getSessionId,
  init,
  reset,
  setUserId,
  track,
} from '@amplitude/analytics-react-native'
import type { Types } from '@amplitude/analytics-react-native'
import { AmpMaskView, SessionReplayPlugin } from '@amplitude/plugin-session-replay-react-native'
import type { ViewProps } from 'react-native'

export interface Amplitude {
  init(key: string, userId: string | undefined, options: { serverZone: 'EU' | 'US' }): Promise<void>
  add(plugin: AmplitudePlugin): Promise<void>
  /** The plugin that records this share of the sessions, 0 to 1. */
  sessionReplay(sampleRate: number): AmplitudePlugin
  track(name: string, properties: AmplitudeProperties): void
  setUserId(id: string): void
  /** Forgets user and device. */
  reset(): void
  getDeviceId(): string | undefined
  getSessionId(): number | undefined
}

export type AmplitudeProperties = { [key: string]: unknown }

/** Sees each event before it is sent, and may change it. */
export type AmplitudePlugin = Types.EnrichmentPlugin
export type AmplitudeEvent = Parameters<NonNullable<AmplitudePlugin['execute']>>[0]

export interface ReplayMaskProps extends ViewProps {
  /** "amp-mask" hides the texts, "amp-block" the whole view. */
  mask: 'amp-mask' | 'amp-block'
}

export const amplitude: Amplitude = {
  init: (key, userId, options) => init(key, userId, options).promise,
  add: (plugin) => add(plugin).promise,
  sessionReplay: (sampleRate) => new SessionReplayPlugin({ sampleRate }),
  track: (name, properties) => void track(name, properties),
  setUserId: (id) => setUserId(id),
  reset: () => reset(),
  getDeviceId: () => getDeviceId(),
  getSessionId: () => getSessionId(),
}

export function ReplayMask(props: ReplayMaskProps) {
  return <AmpMaskView {...props} />
}
