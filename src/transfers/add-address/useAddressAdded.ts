import { useState } from 'react'

import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { endedSessions } from '@/core/storage/secureStorage'
import { useLocale } from '@/i18n/useLocale'
import { type NavigateOptions } from '@/shell/navigation'
import { useNotifications } from '@/ui/feedback/useNotifications'

/** The end of adding an entry. A user who has gone elsewhere meanwhile is told, and stays there. */
export function useAddressAdded(navigate: (options: Pick<NavigateOptions, 'dismiss'>) => void): () => void {
  const { t } = useLocale()
  const { showNotification } = useNotifications()
  const whenInFront = useWhenInFront()
  const [session] = useState(endedSessions)

  return () => {
    if (endedSessions() !== session) return
    showNotification('success', t('address-book.add-address.success'))
    whenInFront(() => navigate({ dismiss: true }))
  }
}
