import { useIsFocused } from 'expo-router'
import { useEffect, useEffectEvent, useState } from 'react'

import { useAppSelector } from '@/core/state'

import { useSavingsOperations } from './useSavingsData'

/**
 * The flexible account of one tariff, asked for when the screen opens. The store holds one account for all
 * screens: that of another tariff counts as none, and a screen that returns to find its own gone asks again.
 */
export function useSavingsAccount(tariffId: string | undefined) {
  const { fetchAccount } = useSavingsOperations()
  const account = useAppSelector(({ savingsStore: { currentAccount } }) =>
    currentAccount?.tariff.id === tariffId ? currentAccount : null,
  )
  const [answered, setAnswered] = useState(false)
  const focused = useIsFocused()

  const reload = async () => {
    if (tariffId !== undefined)
      await fetchAccount({ tariffId, callbacks: { finally: () => setAnswered(true) } })
  }

  const enter = useEffectEvent(() => {
    if (!answered || !account) void reload()
  })
  useEffect(() => {
    if (focused) enter()
  }, [focused, tariffId])

  return { account, awaited: tariffId !== undefined && !account && !answered, reload }
}
