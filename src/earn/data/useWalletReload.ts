import { useWalletBalances } from '@/wallet/data/balances/useWalletBalances'

export type WalletReload = (options?: { silently: boolean }) => Promise<void>

/**
 * Reloads the wallet's balances when called. It shows its own failure and never rejects. Also for after a transfer
 * that failed: if only the answer was lost, the money has moved, and whoever tries again has to see that.
 */
export function useWalletReload(): WalletReload {
  const { fetch } = useWalletBalances(true, { includeSmallBalance: true })
  return (options) => fetch({ fetchWalletAssets: true, withoutError: options?.silently })
}
