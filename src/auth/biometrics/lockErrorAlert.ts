import { MaintenanceError } from '@/core/api/maintenance'
import { dispatch } from '@/core/state'
import { i18n } from '@/i18n/i18n'
import { lockAlert } from '@/ui/alerts/safeAlert'
import { errorAlert } from '@/ui/feedback/errorAlert'

/** Tells over the lock why nobody was signed out. The notice that says it during maintenance lies under it. */
export function lockErrorAlert(error: unknown): void {
  if (error instanceof MaintenanceError) lockAlert(i18n.t('maintenance-screen.title'))
  else errorAlert(error, dispatch, undefined, undefined, lockAlert)
}
