import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useLocale } from '@/i18n/useLocale'
import { useNotifications } from '@/ui/feedback/useNotifications'

import { leaveForWallet } from '../parts/leaveForWallet'

/** The end of a withdrawal. A user who has gone elsewhere meanwhile is told, and stays there. */
export function useWithdrawalAccepted(): () => void {
  const { t } = useLocale()
  const { showNotification } = useNotifications()
  const isMounted = useIsMounted()

  return () => {
    showNotification('success', t('withdrawal-screen.confirmation.success'))
    if (isMounted()) leaveForWallet()
  }
}
