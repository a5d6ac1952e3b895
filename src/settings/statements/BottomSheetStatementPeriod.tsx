import { useState } from 'react'

import { useLocale } from '@/i18n/useLocale'
import { UiRow } from '@/ui/layout/UiRow'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { BottomSheetDateRangePicker } from '@/ui/sheets/pickers/BottomSheetDateRangePicker'
import { SelectorOptionsList } from '@/ui/sheets/pickers/SelectorOptionsList'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'

import { statementPeriodLabel } from './periodLabel'
import { type StatementPeriod, getDefaultCustomPeriodRange } from '../data/statements/statementReport'

interface BottomSheetStatementPeriodProps {
  selected: StatementPeriod | null
  onSelect: (period: StatementPeriod) => void
}

declare module '@/ui/sheets/sheetKinds' {
  interface SheetKinds {
    statementPeriod: BottomSheetStatementPeriodProps
  }
}

const kinds = ['all_time', 'tax_year', 'custom_period'] as const

export function BottomSheetStatementPeriod({ selected, onSelect }: BottomSheetStatementPeriodProps) {
  const { t } = useLocale()
  const { hideBottomSheet } = useBottomSheet()
  const [choosesDays, setChoosesDays] = useState(selected?.kind === 'custom_period')
  const [defaultRange] = useState(getDefaultCustomPeriodRange)
  const [year] = useState(() => new Date().getFullYear())

  function select(period: StatementPeriod) {
    onSelect(period)
    hideBottomSheet()
  }

  function choose(kind: StatementPeriod['kind']) {
    if (kind === 'custom_period') setChoosesDays(true)
    else select(kind === 'tax_year' ? { kind, year } : { kind })
  }

  if (choosesDays) {
    const { dateFrom, dateTo } = selected?.kind === 'custom_period' ? selected : defaultRange
    return (
      <BottomSheetDateRangePicker
        title={t('settings-screen.statements.period.custom-title')}
        helper={t('settings-screen.statements.period.custom-helper')}
        labels={{
          from: t('settings-screen.statements.period.from'),
          to: t('settings-screen.statements.period.to'),
          apply: t('settings-screen.statements.period.apply'),
          back: t('settings-screen.statements.period.back'),
          invalid: t('settings-screen.statements.period.invalid-range'),
        }}
        initialValue={{ from: dateFrom, to: dateTo }}
        onApply={({ from, to }) => select({ kind: 'custom_period', dateFrom: from, dateTo: to })}
        onBack={() => setChoosesDays(false)}
      />
    )
  }

  return (
    <BottomSheetInner title={t('settings-screen.statements.period.title')}>
      <UiRow column offset={16}>
        <UiText tx="settings-screen.statements.period.helper" center />
        <SelectorOptionsList
          options={kinds.map((kind) => ({
            label: statementPeriodLabel(kind, t, year),
            selected: kind === selected?.kind,
            onPress: () => choose(kind),
            testID: `statements-period-${kind.replace('_', '-')}`,
          }))}
        />
      </UiRow>
    </BottomSheetInner>
  )
}
