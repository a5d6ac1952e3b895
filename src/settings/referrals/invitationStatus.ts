import type { Translate } from '@/i18n/i18n'

const steps = /^(\d+)\/(\d+) Steps Completed$/

/** The server words a status in English, whatever the language. Words that are not known here stay as they came. */
export function invitationStatus(message: string, t: Translate): string {
  const [, done, all] = steps.exec(message) ?? []
  if (done && all) return t('settings-screen.referrals.referral-history.steps-completed', { done, all })
  if (message === 'Reward Received')
    return t('settings-screen.referrals.referral-history.info.status.items.1.title')
  return message === 'Declined' ? t('statuses.declined') : message
}
