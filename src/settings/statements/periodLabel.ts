import type { Translate } from '@/i18n/i18n'
import { formatMonthDayYear } from '@/ui/format/formatDate'
import { parseIsoDateLocal } from '@/ui/format/isoDate'

import type { StatementPeriod } from '../data/statements/statementReport'

export function statementPeriodLabel(
  kind: StatementPeriod['kind'],
  t: Translate,
  year = new Date().getFullYear(),
): string {
  if (kind === 'tax_year') return t('settings-screen.statements.period.options.tax-year', { year })
  return t(`settings-screen.statements.period.options.${kind === 'all_time' ? 'all-time' : 'custom'}`)
}

/** A chosen period as its field shows it: a custom one by its days. */
export function chosenPeriodLabel(period: StatementPeriod, t: Translate, locale: string): string {
  if (period.kind === 'all_time') return statementPeriodLabel(period.kind, t)
  if (period.kind === 'tax_year') return statementPeriodLabel(period.kind, t, period.year)
  const days = [period.dateFrom, period.dateTo]
  const readable = days.every((day) => parseIsoDateLocal(day))
  return days.map((day) => (readable ? formatMonthDayYear(day, locale) : day)).join(' – ')
}
