import { BottomSheetExchangeConfirmation } from './exchange/confirmation/BottomSheetExchangeConfirmation'
import { BottomSheetDeleteAccount } from './settings/deletion/BottomSheetDeleteAccount'
import { BottomSheetWithdrawalRequired } from './settings/deletion/BottomSheetWithdrawalRequired'
import { BottomSheetChangeEmailSuccess } from './settings/email/BottomSheetChangeEmailSuccess'
import { BottomSheetReferralsHistoryInfo } from './settings/referrals/BottomSheetReferralsHistoryInfo'
import { BottomSheetSessionsTerminate } from './settings/sessions/BottomSheetSessionsTerminate'
import { BottomSheetSessionsTerminateAll } from './settings/sessions/BottomSheetSessionsTerminateAll'
import { BottomSheetStatementPeriod } from './settings/statements/BottomSheetStatementPeriod'
import { BottomSheetStatementSuccess } from './settings/statements/BottomSheetStatementSuccess'
import { BottomSheetNetwork } from './transfers/networks/BottomSheetNetwork'
import { BottomSheetConfirmationWithdrawal } from './transfers/withdrawal/BottomSheetConfirmationWithdrawal'
import { BottomSheetSelectMenu } from './ui/sheets/pickers/BottomSheetSelectMenu'
import { BottomSheetSelector } from './ui/sheets/pickers/BottomSheetSelector'
import type { SheetContents } from './ui/sheets/sheetKinds'
import { BottomSheetAssetContracts } from './wallet/asset-details/BottomSheetAssetContracts'

/** What each kind of sheet shows. A content is named inside a function, so that it loads when it is first shown. */
export const sheets: SheetContents = {
  component: ({ component }) => (typeof component === 'function' ? component() : component),
  selector: (props) => <BottomSheetSelector {...props} />,
  selectMenu: (props) => <BottomSheetSelectMenu {...props} />,
  exchangeConfirmation: (props) => <BottomSheetExchangeConfirmation {...props} />,
  assetContracts: (props) => <BottomSheetAssetContracts {...props} />,
  deposit: (props) => <BottomSheetNetwork {...props} isDeposit />,
  withdrawal: (props) => <BottomSheetNetwork {...props} isDeposit={false} />,
  confirmationWithdrawal: (props) => <BottomSheetConfirmationWithdrawal {...props} />,
  changeEmailSuccess: () => <BottomSheetChangeEmailSuccess />,
  deleteAccount: () => <BottomSheetDeleteAccount />,
  withdrawalRequired: () => <BottomSheetWithdrawalRequired />,
  sessionsTerminate: (props) => <BottomSheetSessionsTerminate {...props} />,
  sessionsTerminateAll: (props) => <BottomSheetSessionsTerminateAll {...props} />,
  referralsHistoryInfo: () => <BottomSheetReferralsHistoryInfo />,
  statementPeriod: (props) => <BottomSheetStatementPeriod {...props} />,
  statementSuccess: (props) => <BottomSheetStatementSuccess {...props} />,
}
