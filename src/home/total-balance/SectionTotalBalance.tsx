/*
 * Decides which face of the total the home tab shows. The order of the checks matters: missing
 * balances are dealt with first, as `hasBalance` needs amounts to look at, and the account counts
 * only when no amount is above zero.
 */
import { useAppSelector } from '@/core/state'

import { hasBalance } from './homeTotalBalances'
import { TotalBalanceCard } from './TotalBalanceCard'
import { TotalBalanceSkeleton } from './TotalBalanceSkeleton'
import { TotalBalanceUnknown } from './TotalBalanceUnknown'
import { TotalBalanceZeroState } from './TotalBalanceZeroState'
import { useHomeTotalBalance } from './useHomeTotalBalance'

export function SectionTotalBalance() {
  const { balances, isLoading } = useHomeTotalBalance()
  const verified = useAppSelector((state) => state.authStore.verificationStatus === 'verified')
  // After a sign-in the total may come before the account does: nobody verified is asked to verify meanwhile.
  const accountKnown = useAppSelector((state) => state.authStore.initialized)

  // `isLoading` is looked at only without balances, so a refresh leaves the amounts already there
  // on the screen.
  if (!balances) return isLoading ? <TotalBalanceSkeleton /> : <TotalBalanceUnknown />
  // Money is shown without waiting for the account, whose state matters only to the zero state.
  if (hasBalance(balances)) return <TotalBalanceCard balances={balances} />
  if (!accountKnown) return <TotalBalanceSkeleton />
  return <TotalBalanceZeroState verified={verified} />
}
