import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useLocale } from '@/i18n/useLocale'
import { type NavigateOptions } from '@/shell/navigation'
import { useNotifications } from '@/ui/feedback/useNotifications'

/** The end of adding an entry. A user who has gone elsewhere meanwhile is told, and stays there. */
export function useAddressAdded(navigate: (options: Pick<NavigateOptions, 'dismiss'>) => void): () => void {
  const { t } = useLocale()
  const { showNotification } = useNotifications()
  const isMounted = useIsMounted()

  return () => {
    showNotification('success', t('address-book.add-address.success'))
    if (isMounted()) navigate({ dismiss: true })
  }
}
