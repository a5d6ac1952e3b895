import { UiButton } from '@/ui/controls/UiButton'
import { EqualShares } from '@/ui/layout/EqualShares'

import { StatementIllustration } from './StatementIllustration'
import {
  type StatementReportFile,
  downloadStatementReport,
  shareStatementReport,
} from '../data/statements/statementFile'
import { SuccessSheet } from '../parts/SuccessSheet'
import { usePendingChoice } from '../parts/usePendingChoice'

interface BottomSheetStatementSuccessProps {
  file: StatementReportFile
}

declare module '@/ui/sheets/sheetKinds' {
  interface SheetKinds {
    statementSuccess: BottomSheetStatementSuccessProps
  }
}

const actions = { download: downloadStatementReport, share: shareStatementReport }
type Action = keyof typeof actions

export function BottomSheetStatementSuccess({ file }: BottomSheetStatementSuccessProps) {
  const { pending, choose } = usePendingChoice((action: Action) => actions[action](file))

  const button = (action: Action) => ({
    fullWidth: true,
    disabled: pending !== undefined,
    loading: pending === action,
    onPress: () => choose(action),
    testID: `statements-button-${action}`,
  })

  return (
    <SuccessSheet
      picture={<StatementIllustration variant="success" />}
      title="settings-screen.statements.success.title"
      description="settings-screen.statements.success.description"
    >
      <EqualShares gap={12}>
        <UiButton {...button('download')}>settings-screen.statements.success.download</UiButton>
        <UiButton {...button('share')} type="secondary">
          settings-screen.statements.success.share
        </UiButton>
      </EqualShares>
    </SuccessSheet>
  )
}
