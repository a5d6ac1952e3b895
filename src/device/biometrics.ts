import {
  authenticateAsync,
  AuthenticationType,
  cancelAuthenticate,
  getEnrolledLevelAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  SecurityLevel as EnrolledLevel,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication'

import { appState } from '@/device/appState'

/** 0 none, 1 device secret, 2 weak biometrics, 3 strong biometrics. */
export type SecurityLevel = 0 | 1 | 2 | 3

export type BiometricKind = 'fingerprint' | 'face' | 'iris'

interface BiometricPrompt {
  message: string
  fallbackLabel: string
  cancelLabel: string
}

export interface Biometrics {
  securityLevel(): Promise<SecurityLevel>
  hasHardware(): Promise<boolean>
  isEnrolled(): Promise<boolean>
  kinds(): Promise<BiometricKind[]>
  /** Also accepts the device secret. False when it failed or was cancelled, and while the app is in the background. */
  prompt(texts: BiometricPrompt): Promise<boolean>
  /** Closes the prompt, if one is open: it has failed. */
  cancel(): Promise<void>
}

const kinds: Record<AuthenticationType, BiometricKind> = {
  [AuthenticationType.FINGERPRINT]: 'fingerprint',
  [AuthenticationType.FACIAL_RECOGNITION]: 'face',
  [AuthenticationType.IRIS]: 'iris',
}

const levels: Record<EnrolledLevel, SecurityLevel> = {
  [EnrolledLevel.NONE]: 0,
  [EnrolledLevel.SECRET]: 1,
  [EnrolledLevel.BIOMETRIC_WEAK]: 2,
  [EnrolledLevel.BIOMETRIC_STRONG]: 3,
}

export const biometrics: Biometrics = {
  securityLevel: async () => levels[await getEnrolledLevelAsync()] ?? 0,
  hasHardware: hasHardwareAsync,
  isEnrolled: isEnrolledAsync,
  kinds: async () => (await supportedAuthenticationTypesAsync()).map((type) => kinds[type]),
  prompt: async ({ message, ...labels }) => {
    // There it neither opens nor answers, and the library refuses every other one until the app has ended.
    if (appState.current() !== 'active') return false
    const result = await authenticateAsync({ promptMessage: message, ...labels })
    return result.success
  },
  cancel: cancelAuthenticate,
}
