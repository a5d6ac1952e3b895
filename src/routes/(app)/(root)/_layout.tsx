import { LaunchGate } from '@/auth/lock/LaunchGate'
import { TfaRequiredPrompt } from '@/auth/tfa-required/TfaRequiredPrompt'
import { isMobile } from '@/core/platform'
import { loadFirstFigures } from '@/home/data/loadFirstFigures'
import { handlerPushNotification } from '@/integrations/push/push'
import { SignedInGate } from '@/shell/gate/SignedInGate'

if (isMobile) void handlerPushNotification()

export default function SignedInLayout() {
  return (
    <SignedInGate
      restoreBalances={loadFirstFigures}
      renderBiometricGate={(onSuccess) => <LaunchGate success={onSuccess} />}
    >
      <TfaRequiredPrompt />
    </SignedInGate>
  )
}
