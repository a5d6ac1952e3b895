import { useLaunchGate } from './launchGate'
import { BiometricAuthModal } from '../biometrics/BiometricAuthModal'

/** Stands before the signed-in area until the phone's owner has passed. */
export function LaunchGate({ success }: { success: () => void }) {
  useLaunchGate()
  return <BiometricAuthModal success={success} />
}
