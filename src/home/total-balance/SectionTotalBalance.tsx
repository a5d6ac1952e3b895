import { useAppSelector } from '@/core/state'

import { hasBalance } from './homeTotalBalances'
import { TotalBalanceCard } from './TotalBalanceCard'
import { TotalBalanceSkeleton } from './TotalBalanceSkeleton'
import { TotalBalanceZeroState } from './TotalBalanceZeroState'
import { useHomeTotalBalance } from './useHomeTotalBalance'

export function SectionTotalBalance() {
  const { balances, isLoading } = useHomeTotalBalance()
  const verified = useAppSelector((state) => state.authStore.verificationStatus === 'verified')
  // After a sign-in the total may come before the account does: nobody verified is asked to verify meanwhile.
  const accountKnown = useAppSelector((state) => state.authStore.initialized)

  if (balances && hasBalance(balances)) return <TotalBalanceCard balances={balances} />
  if ((isLoading && !balances) || !accountKnown) return <TotalBalanceSkeleton />
  return <TotalBalanceZeroState verified={verified} />
}
