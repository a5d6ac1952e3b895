import { useState } from 'react'
import { View, StyleSheet } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { Page } from '@/ui/layout/Page'
import { UiRow } from '@/ui/layout/UiRow'
import { UiSelector } from '@/ui/sheets/pickers/UiSelector'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'

import { StatementIllustration } from './StatementIllustration'
import { StatementPeriodSelector } from './StatementPeriodSelector'
import { useStatementFile } from './useStatementFile'
import {
  STATEMENT_REPORT_FORMATS,
  type StatementReportFormat,
  type StatementPeriod,
  isValidCustomPeriod,
} from '../data/statements/statementReport'

function isComplete(period: StatementPeriod): boolean {
  return period.kind !== 'custom_period' || isValidCustomPeriod(period.dateFrom, period.dateTo)
}

export function StatementsPage() {
  const { t } = useLocale()
  const { showBottomSheet } = useBottomSheet()
  const [period, setPeriod] = useState<StatementPeriod | null>(null)
  const [format, setFormat] = useState<StatementReportFormat>()
  const { busy, generate, discard } = useStatementFile((file) =>
    showBottomSheet('statementSuccess', { file }),
  )
  const request = period && format && isComplete(period) ? { period, format } : undefined

  function choosePeriod(chosen: StatementPeriod) {
    setPeriod(chosen)
    discard()
  }

  function chooseFormat(chosen: StatementReportFormat) {
    setFormat(chosen)
    discard()
  }

  return (
    <Page
      testID="settings-statements-screen"
      action={
        <UiButton
          fullWidth
          disabled={!request}
          loading={busy}
          onPress={() => request && generate(request)}
          testID="statements-button-generate"
        >
          settings-screen.statements.generate
        </UiButton>
      }
    >
      <View>
        <UiText tx="settings-screen.statements.description.line1" center />
        <UiText tx="settings-screen.statements.description.line2" center />
      </View>
      <UiRow column offset={12}>
        <StatementPeriodSelector value={period} onChange={choosePeriod} disabled={busy} />
        {period && (
          <UiSelector
            label={t('settings-screen.statements.format.selector-label')}
            title={t('settings-screen.statements.format.title')}
            helper={t('settings-screen.statements.format.helper')}
            value={format}
            options={STATEMENT_REPORT_FORMATS.map((value) => ({
              value,
              label: t(`settings-screen.statements.format.options.${value}`),
              testID: `statements-format-${value}`,
            }))}
            onChange={chooseFormat}
            disabled={busy}
            testID="statements-format"
          />
        )}
      </UiRow>
      <View style={styles.picture}>
        <StatementIllustration variant="empty" />
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({ picture: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' } })
