/*
 * Collects facts about the phone and the app from Expo's constants once, when the module loads. A
 * missing value becomes an empty text or, for the API level, 0, so callers need no null checks
 * there. The advertising id is asked for at each call.
 */
import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application'
import { brand, modelName, osName, osVersion, platformApiLevel } from 'expo-device'
import { getAdvertisingIdAsync } from 'expo-tracking-transparency'

export interface DeviceInfo {
  brand: string
  model: string
  systemName: string
  systemVersion: string
  appVersion: string
  buildVersion: string
  /** Version of Android's programming interface: 31 is Android 12. */
  apiLevel: number
  /** Null where the user limits it. */
  advertisingId(): Promise<string | null>
}

export const deviceInfo: DeviceInfo = {
  brand: brand ?? '',
  model: modelName ?? '',
  systemName: osName ?? '',
  systemVersion: osVersion ?? '',
  appVersion: nativeApplicationVersion ?? '',
  buildVersion: nativeBuildVersion ?? '',
  apiLevel: platformApiLevel ?? 0,
  advertisingId: getAdvertisingIdAsync,
}
