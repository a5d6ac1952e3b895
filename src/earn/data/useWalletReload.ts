import { useWalletBalances } from '@/wallet/data/balances/useWalletBalances'

/** Reloads the wallet's balances when called. It shows its own failure and never rejects. */
export function useWalletReload(): () => Promise<void> {
  const { fetch } = useWalletBalances(true, { includeSmallBalance: true })
  return () => fetch()
}
