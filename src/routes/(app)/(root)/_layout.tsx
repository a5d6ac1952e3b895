import { LaunchGate } from '@/auth/lock/LaunchGate'
import { TfaRequiredPrompt } from '@/auth/tfa-required/TfaRequiredPrompt'
import { isMobile } from '@/core/platform'
import type { CachedDataRecord } from '@/core/storage/asyncStorage'
import { fetchHomeTotalAtLaunch } from '@/home/data/homeTotalRefresh'
import { handlerPushNotification } from '@/integrations/push/push'
import { SignedInGate } from '@/shell/gate/SignedInGate'
import { restoreBalances } from '@/wallet/data/balances/restoreBalances'

if (isMobile) void handlerPushNotification()

function loadFirstFigures(cached: CachedDataRecord) {
  fetchHomeTotalAtLaunch()
  return restoreBalances(cached)
}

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
