import { useState, useEffect, useEffectEvent, useRef } from 'react'

import { getState } from '@/core/state'
import { ENames, getSecureStorage, setSecureStorage, removeSecureStorage } from '@/core/storage/secureStorage'
import { appState } from '@/device/appState'
import { useLocale } from '@/i18n/useLocale'
import { biometricAllowAnalytics, profileBiometricTap } from '@/integrations/analytics/taps'
import {
  authentication,
  biometricTypeName,
  getBiometryState,
  hasDeviceCredentials,
  markBiometrySeen,
  supportedAuthenticationType,
  type BiometricType,
} from '@/session/biometrics'
import type { UiMenuItemProps } from '@/ui/lists/UiMenuItem'

import { switchValue } from './switchValue'

interface Lock {
  type: BiometricType
  on: boolean
}

async function readLock(): Promise<Lock | null> {
  if (!(await hasDeviceCredentials())) return null
  const [type, stored] = await Promise.all([
    supportedAuthenticationType(),
    getSecureStorage(ENames.useBiometric),
    // Also notes the kind of sensor, which the phone may not name later.
    getBiometryState(),
  ])
  return { type, on: Boolean(stored) }
}

/** Only the owner of the phone may switch the lock, either way. */
async function switchLock(on: boolean): Promise<void> {
  if (!(await authentication())) return
  if (!on) return removeSecureStorage(ENames.useBiometric)
  await setSecureStorage(ENames.useBiometric, 'true')
  await markBiometrySeen()
  biometricAllowAnalytics()
}

/** The menu row of the app lock; none on a phone without a screen lock. */
export function useBiometricsSettingsItemObject(): { biometricItemObject: UiMenuItemProps | null } {
  const { t, locale } = useLocale()
  const [lock, setLock] = useState<Lock | null>(null)
  const scannerInFront = useRef(false)
  const readings = useRef(0)

  async function determine() {
    // A prompt on a screen of its own ends with a return to the app: that reading may predate the switch.
    const reading = ++readings.current
    const found = scannerInFront.current ? null : await readLock().catch(() => undefined)
    if (found !== undefined && reading === readings.current) setLock(found)
  }

  const look = useEffectEvent(() => void determine())
  useEffect(() => {
    scannerInFront.current = getState().applicationStore.qrCodeActiveAndroid
    look()
    return appState.onChange((state) => {
      if (state === 'active') look()
    })
  }, [locale])

  async function toggle(on: boolean) {
    profileBiometricTap()
    if (scannerInFront.current) return
    await switchLock(on).catch(() => {})
    await determine()
  }

  return {
    biometricItemObject: lock && {
      title: biometricTypeName(lock.type, t),
      value: switchValue(lock.on, t),
      showArrow: true,
      onPress: () => toggle(!lock.on),
      testID: 'settings-item-biometric',
    },
  }
}
