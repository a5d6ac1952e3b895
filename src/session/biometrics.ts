import { delay } from '@/core/platform'
import { ENames, getSecureStorage, removeSecureStorage, setSecureStorage } from '@/core/storage/secureStorage'
import { biometrics, type BiometricKind } from '@/device/biometrics'
import { secureStore } from '@/device/secureStore'
import { i18n } from '@/i18n/i18n'

export type BiometricType = 'faceId' | 'touchId' | 'fingerprint' | 'devicePasscode'
export type BiometryState = 'available' | 'noCredentials' | 'noHardware' | 'notEnrolled'

const WEAK_BIOMETRICS = 2
export const maxAuthenticationAttempts = 5

/** From the end of the phone's prompt until the app is back in front, on a slow phone. */
const RETURN_FROM_PROMPT = 3000
const SERVICE_PATIENCE = 5000

const typeOfKind: Record<BiometricKind, BiometricType> = {
  fingerprint: 'fingerprint',
  face: 'faceId',
  iris: 'faceId',
}

/** A service that does not answer has failed. */
function inTime<Answer>(question: Promise<Answer>): Promise<Answer> {
  const tooLate = delay(SERVICE_PATIENCE).then(() => Promise.reject(new Error('No answer')))
  return Promise.race([question, tooLate])
}

const securityLevel = () => inTime(biometrics.securityLevel())
const kinds = () => inTime(biometrics.kinds())

export async function hasDeviceCredentials(): Promise<boolean> {
  return (await securityLevel()) > 0
}

/** What the phone's prompt will ask for. */
export async function supportedAuthenticationType(): Promise<BiometricType> {
  if ((await securityLevel()) < WEAK_BIOMETRICS) return 'devicePasscode'
  const [kind] = await kinds()
  return kind ? typeOfKind[kind] : 'devicePasscode'
}

export async function getBiometryState(): Promise<BiometryState> {
  const [hardware, enrolled, level] = await Promise.all([
    biometrics.hasHardware(),
    biometrics.isEnrolled(),
    securityLevel(),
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
  const [kind] = await kinds()
  return kind ? typeOfKind[kind] : ((await getKnownBiometricType()) ?? 'fingerprint')
}

/** The name of a type, which never wraps. */
export function biometricTypeName(type: BiometricType, t = i18n.t): string {
  return t(`biometric.${type}`).replaceAll(' ', '\u00A0')
}

export async function getBiometricTypeText(type?: BiometricType): Promise<string> {
  return biometricTypeName(
    type ?? (await supportedAuthenticationType().catch(() => 'devicePasscode' as const)),
  )
}

/** Whether the user has turned the lock on. Fails if the phone does not say: then nothing may open. */
export async function isBiometricOn(): Promise<boolean> {
  return Boolean(await secureStore.get(ENames.useBiometric))
}

/**
 * Whether the lock is on and the phone can hold it; a biometric service that fails opens nothing. Fails if the
 * phone does not say whether the lock is on.
 */
export async function isLockActive(): Promise<boolean> {
  return (await isBiometricOn()) && (await hasDeviceCredentials().catch(() => true))
}

/** Whether a launch stops at the gate. Where the biometric service fails, it does if the lock may be on. */
export async function asksAtLaunch(): Promise<boolean> {
  return hasDeviceCredentials().catch(() => isBiometricOn().catch(() => true))
}

/** The same for what only offers or shows something: a phone that does not say has no lock. */
export async function hasActiveBiometric(): Promise<boolean> {
  return isLockActive().catch(() => false)
}

// Some phones ask for their PIN on a screen of its own: the app goes to the background for it, and comes back.
let latestPrompt: Promise<boolean> = Promise.resolve(false)
let promptClosed = -Infinity
let mayLeaveForPrompt = false

/** Shows the phone's own prompt once. One that breaks off counts as failed. */
export function authentication(): Promise<boolean> {
  latestPrompt = ask()
  return latestPrompt
}

async function ask(): Promise<boolean> {
  try {
    if (!(await hasDeviceCredentials())) return false
    const texts = {
      message: i18n.t('biometric.promptMessage', { type: await getBiometricTypeText() }),
      fallbackLabel: i18n.t('biometric.fallbackLabel'),
      cancelLabel: i18n.t('biometric.cancel'),
    }
    mayLeaveForPrompt = true
    return await biometrics.prompt(texts)
  } catch {
    return false
  } finally {
    promptClosed = Date.now()
    mayLeaveForPrompt = false
  }
}

/** For when the app goes to the background: whether the prompt may have sent it there, which it does once at most. */
export function leavesForPrompt(): boolean {
  const leaves = mayLeaveForPrompt
  mayLeaveForPrompt = false
  return leaves
}

/** For when it comes back from there: whether the phone's owner has passed the prompt for it. */
export async function comesFromPrompt(): Promise<boolean> {
  // Whoever left by the Home button finds the prompt cancelled, however late.
  return (await latestPrompt) && Math.abs(Date.now() - promptClosed) < RETURN_FROM_PROMPT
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
