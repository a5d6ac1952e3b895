import { getError } from '@/core/errors'
import { isOccupied } from '@/core/occupied'
import { removeRecommendedDismissedAsyncStorage } from '@/core/storage/asyncStorage'
import { i18n } from '@/i18n/i18n'
import { sentry } from '@/integrations/monitoring/sentry'
import { updates, type Updates } from '@/integrations/sdk/updates'
import { isAlertOpen, safeAlert } from '@/ui/alerts/safeAlert'

/** From the end of one check to the start of the next. */
const CHECK_PERIOD = 60_000

// The first check holds the app back, so there a slow update service counts as one without an update.
const ANSWER_LIMIT = 3_000
const DOWNLOAD_LIMIT = 60_000

let firstCheckDone = false
let restarting: Promise<boolean> = Promise.resolve(false)

/**
 * The first check of a run: the app restarts at once with an update that it finds, and the answer is true.
 * Otherwise it goes on checking from now on, and offers what it finds.
 */
export function checkUpdates(onDownload: () => void): Promise<boolean> {
  restarting = checkFirst(onDownload)
  return restarting
}

/** Whether the first check ends in a restart, which would take away what has opened meanwhile. */
export const restartsWithUpdate = () => restarting.catch(() => false)

async function checkFirst(onDownload: () => void): Promise<boolean> {
  if (firstCheckDone) return false
  const found = await downloadUpdate({
    check: () => within(ANSWER_LIMIT, updates.check()),
    download() {
      onDownload()
      return within(DOWNLOAD_LIMIT, updates.download())
    },
  })
  if (found) {
    await updates.restart()
    return true
  }
  firstCheckDone = true
  checkUpdatesLater()
  return false
}

function checkUpdatesLater(): void {
  setTimeout(() => void offerUpdate().finally(checkUpdatesLater), CHECK_PERIOD)
}

async function offerUpdate(): Promise<void> {
  try {
    // A restart would take the sheet or the answer away. The next check offers it again.
    if ((await downloadUpdate(updates)) && !isOccupied() && !isAlertOpen()) delayedReloadAlert()
  } catch (error) {
    sentry.captureMessage(`OTA check update error: ${getError(error).message}`, 'error')
  }
}

/** True when an update lies ready for the next start. Without a connection there is none. */
async function downloadUpdate(service: Pick<Updates, 'check' | 'download'>): Promise<boolean> {
  try {
    if (!(await service.check())) return false
    await service.download()
  } catch {
    return false
  }
  // What is new may be among the recommendations.
  await removeRecommendedDismissedAsyncStorage()
  return true
}

function delayedReloadAlert(): void {
  safeAlert(i18n.t('ota-update.delayed.title'), i18n.t('ota-update.delayed.description'), [
    { text: i18n.t('ota-update.delayed.cancel') },
    { text: i18n.t('ota-update.delayed.action'), style: 'cancel', onPress: () => updates.restart() },
  ])
}

function within<T>(limit: number, answer: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('No answer in time')), limit)
    answer.then(resolve, reject).finally(() => clearTimeout(timer))
  })
}
