import { useEffect, useEffectEvent, useState } from 'react'

import { useAppSelector } from '@/core/state'

import { useSavingsOperations } from './useSavingsData'
import { useReloadOnReturn } from '../useReloadOnReturn'

/**
 * The flexible account of one tariff, asked for when the screen opens. The store holds one account for all
 * screens: that of another tariff counts as none.
 */
export function useSavingsAccount(tariffId: string | undefined) {
  const { fetchAccount } = useSavingsOperations()
  const account = useAppSelector(({ savingsStore: { currentAccount } }) =>
    currentAccount?.tariff.id === tariffId ? currentAccount : null,
  )
  const [answered, setAnswered] = useState(false)

  const reload = async () => {
    if (tariffId !== undefined)
      await fetchAccount({ tariffId, callbacks: { finally: () => setAnswered(true) } })
  }

  const enter = useEffectEvent(() => void reload())
  useEffect(() => enter(), [tariffId])
  useReloadOnReturn(({ savingsStore }) => savingsStore.currentAccount?.tariff.id === tariffId, reload)

  return { account, awaited: tariffId !== undefined && !account && !answered, reload }
}
