import { isRefusal } from '@/core/api/isRefusal'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useLocale } from '@/i18n/useLocale'
import { useError } from '@/ui/feedback/useError'
import { useNotifications } from '@/ui/feedback/useNotifications'
import { BottomSheetCommonConfirmation } from '@/ui/sheets/BottomSheetCommonConfirmation'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

interface TerminationSheetProps {
  texts: 'terminate-confirmation' | 'terminate-all-confirmation'
  terminate: () => Promise<unknown>
  /** Reads the list again, whatever has come of it. */
  onTerminate?: () => void
}

/** Asks before sessions are ended, and stays open if that is refused. */
export function TerminationSheet({ texts, terminate, onTerminate }: TerminationSheetProps) {
  const { t } = useLocale()
  const { errorAlert } = useError()
  const isMounted = useIsMounted()
  const { hideBottomSheet } = useBottomSheet()
  const { showNotification } = useNotifications()

  function close() {
    if (isMounted()) hideBottomSheet()
  }

  function conclude() {
    close()
    showNotification('success', t(`settings-screen.sessions.${texts}.success`))
  }

  function showFailure(error: unknown) {
    // Without an answer they may have ended all the same: before a second try the list is to be seen.
    if (!isRefusal(error)) close()
    errorAlert(error)
  }

  return (
    <BottomSheetCommonConfirmation
      title={t(`settings-screen.sessions.${texts}.title`)}
      description={t(`settings-screen.sessions.${texts}.description`)}
      cancelButtonLabel={t(`settings-screen.sessions.${texts}.cancel`)}
      submitButtonLabel={t(`settings-screen.sessions.${texts}.confirm`)}
      onSubmit={async ({ setSubmitting }) => {
        await terminate().then(conclude, showFailure)
        onTerminate?.()
        setSubmitting(false)
      }}
    />
  )
}
