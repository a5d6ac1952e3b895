import { useEffect, useState } from 'react'

import { useIsInFront } from '@/core/hooks/useIsInFront'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { useNotifications } from '@/ui/feedback/useNotifications'
import { fetchBalances } from '@/wallet/data/finance/financeActions'

import { withdrawalAccepted } from '../data/withdrawalSlice'
import { leaveForWallet } from '../parts/leaveForWallet'

/**
 * The end of a withdrawal. Its screens give way to the wallet, whichever of them has sent the last request. A user
 * who has gone elsewhere meanwhile is told, and stays there.
 */
export function useWithdrawalAccepted() {
  const dispatch = useAppDispatch()
  const { t } = useLocale()
  const { showNotification } = useNotifications()
  const isMounted = useIsMounted()
  const focused = useIsInFront()
  const count = useAppSelector((state) => state.withdrawalStore.accepted)
  const [countAtOpening] = useState(count)
  const isAccepted = count > countAtOpening

  useEffect(() => {
    if (isAccepted && focused) leaveForWallet()
  }, [isAccepted, focused])

  function accepted() {
    showNotification('success', t('withdrawal-screen.confirmation.success'))
    dispatch(withdrawalAccepted())
    // The wallet may be in front already, with the balance of before.
    if (!isMounted()) void dispatch(fetchBalances())
  }

  return { isAccepted, accepted }
}
