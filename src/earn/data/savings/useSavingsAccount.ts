import { useEffect, useEffectEvent, useState } from 'react'

import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { useAppSelector } from '@/core/state'
import { useFollowing } from '@/ui/controls/useFollowing'

import { useSavingsOperations } from './useSavingsData'
import { useReloadOnReturn } from '../useReloadOnReturn'

/**
 * The flexible account of one tariff, kept fresh while the screen is in front. The store holds one account for all
 * screens: that of another tariff counts as none. What a screen has had it keeps, while another one lies over it.
 */
export function useSavingsAccount(tariffId: string | undefined) {
  const { fetchAccount } = useSavingsOperations()
  const held = useAppSelector(({ savingsStore: { currentAccount } }) =>
    currentAccount?.tariff.id === tariffId ? currentAccount : null,
  )
  const [account] = useFollowing(held, held !== null)
  const loading = useAppSelector((state) => state.savingsStore.loadingState.account)
  const [answered, setAnswered] = useState(false)

  const reload = async () => {
    if (tariffId !== undefined) await fetchAccount({ tariffId }).then(() => setAnswered(true))
  }

  const enter = useEffectEvent(() => void reload())
  useEffect(() => enter(), [tariffId])
  usePollWhileFocused(
    () => account && fetchAccount({ tariffId: account.tariff.id, withoutErrorAlert: true }),
    { fetchOnFocus: false },
  )
  useReloadOnReturn(({ savingsStore }) => savingsStore.currentAccount?.tariff.id === tariffId, reload)

  return { account, awaited: tariffId !== undefined && !account && (!answered || loading), reload }
}
