import { useLocale } from '@/i18n/useLocale'
import { UiSelectorField } from '@/ui/sheets/pickers/UiSelectorField'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { chosenPeriodLabel } from './periodLabel'
import type { StatementPeriod } from '../data/statements/statementReport'

interface StatementPeriodSelectorProps {
  value: StatementPeriod | null
  onChange: (period: StatementPeriod) => void
  disabled: boolean
}

export function StatementPeriodSelector({ value, onChange, disabled }: StatementPeriodSelectorProps) {
  const { t, locale } = useLocale()
  const { showBottomSheet } = useBottomSheet()
  return (
    <UiSelectorField
      label={t('settings-screen.statements.period.selector-label')}
      value={value ? chosenPeriodLabel(value, t, locale) : undefined}
      disabled={disabled}
      onPress={() => showBottomSheet('statementPeriod', { selected: value, onSelect: onChange })}
      testID="statements-period"
    />
  )
}
