import { ENames, getSecureStorage, removeSecureStorage, setSecureStorage } from '@/core/secureStorage'
import { biometrics, type BiometricKind } from '@/device/biometrics'
import { i18n } from '@/i18n/i18n'

export type BiometricType = 'faceId' | 'touchId' | 'fingerprint' | 'devicePasscode'
export type BiometryState = 'available' | 'noCredentials' | 'noHardware' | 'notEnrolled'

const WEAK_BIOMETRICS = 2
export const maxAuthenticationAttempts = 5

const typeOfKind: Record<BiometricKind, BiometricType> = {
  fingerprint: 'fingerprint',
  face: 'faceId',
  iris: 'faceId',
}

export async function hasDeviceCredentials(): Promise<boolean> {
  return (await biometrics.securityLevel()) > 0
}

/** What the phone's prompt will ask for. */
export async function supportedAuthenticationType(): Promise<BiometricType> {
  if ((await biometrics.securityLevel()) < WEAK_BIOMETRICS) return 'devicePasscode'
  const [kind] = await biometrics.kinds()
  return kind ? typeOfKind[kind] : 'devicePasscode'
}

export async function getBiometryState(): Promise<BiometryState> {
  const [hardware, enrolled, level] = await Promise.all([
    biometrics.hasHardware(),
    biometrics.isEnrolled(),
    biometrics.securityLevel(),
  ])
  if (level === 0) return 'noCredentials'
  if (!hardware) return 'noHardware'
  if (!enrolled) return 'notEnrolled'
  await markBiometrySeen()
  return 'available'
}

/** Remembers the kind of biometrics, for when the system does not name it. */
export async function markBiometrySeen(): Promise<void> {
  const type = await supportedAuthenticationType()
  if (type !== 'devicePasscode' && type !== (await getSecureStorage(ENames.biometrySeen))) {
    await setSecureStorage(ENames.biometrySeen, type)
  }
}

function isBiometricType(text: string | null): text is BiometricType {
  return text === 'faceId' || text === 'touchId' || text === 'fingerprint' || text === 'devicePasscode'
}

export async function getKnownBiometricType(): Promise<BiometricType | null> {
  const seen = await getSecureStorage(ENames.biometrySeen)
  return isBiometricType(seen) ? seen : null
}

export async function getBiometricType(): Promise<BiometricType> {
  const [kind] = await biometrics.kinds()
  return kind ? typeOfKind[kind] : ((await getKnownBiometricType()) ?? 'fingerprint')
}

/** The type's name, which never wraps. */
export async function getBiometricTypeText(type?: BiometricType): Promise<string> {
  return i18n.t(`biometric.${type ?? (await supportedAuthenticationType())}`).replaceAll(' ', '\u00A0')
}

/** The user wants the lock and the phone can hold it. */
export async function hasActiveBiometric(): Promise<boolean> {
  try {
    return Boolean(await getSecureStorage(ENames.useBiometric)) && (await hasDeviceCredentials())
  } catch {
    return false
  }
}

/** Shows the phone's own prompt once. */
export async function authentication(): Promise<boolean> {
  if (!(await hasDeviceCredentials())) return false
  const type = await getBiometricTypeText()
  return biometrics.prompt({
    message: i18n.t('biometric.promptMessage', { type }),
    fallbackLabel: i18n.t('biometric.fallbackLabel'),
    cancelLabel: i18n.t('biometric.cancel'),
  })
}

/** Counts an attempt to unlock, across launches; true when there have been too many. */
export async function registerAuthenticationAttempt(): Promise<boolean> {
  const earlier = Number.parseInt((await getSecureStorage(ENames.authAttempts)) ?? '', 10) || 0
  await setSecureStorage(ENames.authAttempts, String(earlier + 1))
  return earlier + 1 > maxAuthenticationAttempts
}

export function resetAuthenticationAttempts(): Promise<void> {
  return removeSecureStorage(ENames.authAttempts)
}
