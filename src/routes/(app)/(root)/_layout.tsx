import { LaunchGate } from '@/auth/lock/LaunchGate'
import { TfaRequiredPrompt } from '@/auth/tfa-required/TfaRequiredPrompt'
import { isMobile } from '@/core/platform'
import { handlerPushNotification } from '@/integrations/push/push'
import { SignedInGate } from '@/shell/gate/SignedInGate'
import { restoreBalances } from '@/wallet/data/balances/restoreBalances'

if (isMobile) void handlerPushNotification()

export default function SignedInLayout() {
  return (
    <SignedInGate
      restoreBalances={restoreBalances}
      renderBiometricGate={(onSuccess) => <LaunchGate success={onSuccess} />}
    >
      <TfaRequiredPrompt />
    </SignedInGate>
  )
}
