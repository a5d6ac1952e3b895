import { useAppDispatch, useAppSelector } from '@/core/state'
import { configureIntercom } from '@/integrations/support-chat/intercom'
import { initialize } from '@/session/authActions'
import { useAssets } from '@/wallet/data/assets/useAssets'
import { fetchBalances } from '@/wallet/data/finance/financeActions'

import type { AppLock } from './appLock'
import { BiometricAuthModal } from '../biometrics/BiometricAuthModal'

/** The way back into the locked app. */
export function Unlock({ lock, path }: { lock: AppLock; path: string }) {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.authStore)
  const language = useAppSelector((state) => state.applicationStore.language)
  const { fetchWalletAssetsPricesForUnit } = useAssets()

  async function reload() {
    await dispatch(initialize())
    if (path !== '/home') return
    void dispatch(fetchBalances())
    void fetchWalletAssetsPricesForUnit()
  }

  function unlock() {
    const reloads = lock.unlock()
    // Who asked for help from the lock screen did so as a visitor.
    if (account.userId && account.intercomSignatureAndroid) void configureIntercom(account, language)
    if (reloads) setTimeout(() => void reload())
  }

  return <BiometricAuthModal locked success={unlock} />
}
