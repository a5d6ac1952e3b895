import { type Translate } from '@/i18n/i18n'

const MOST_HOURS = 72

/** "48 hours", "7 days" */
export function formatHours(hours: number, t: Translate): string {
  return hours > MOST_HOURS
    ? t('duration.days', { count: Math.round(hours / 24) })
    : t('duration.hours', { count: hours })
}

/** "168h" */
export function formatHoursShort(hours: number, t: Translate): string {
  return t('duration.hours-short', { count: hours })
}
