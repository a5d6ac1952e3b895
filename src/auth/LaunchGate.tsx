import { BiometricAuthModal } from './biometrics/BiometricAuthModal'
import { useLaunchGate } from './lock/launchGate'

/** Stands before the signed-in area until the phone's owner has passed. */
export function LaunchGate({ success }: { success: () => void }) {
  useLaunchGate()
  return <BiometricAuthModal success={success} />
}
