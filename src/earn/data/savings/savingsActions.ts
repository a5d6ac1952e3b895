import { apiActions } from '@/core/state'

import {
  SavingsAPI,
  type AutoRenewal,
  type FixedDepositRequest,
  type SavingsTransactionsRequest,
  type SavingsTransfer,
} from './SavingsAPI'

const savingsAction = apiActions((dispatch) => SavingsAPI.open(dispatch), 'savings/')

type TariffsRequest = { currency?: string } | undefined

export const fetchFlexTariffs = savingsAction('listFlexTariffs', (api, request: TariffsRequest) =>
  api.listFlexTariffs(request),
)

export const fetchSavingsAccounts = savingsAction('listAccounts', (api) => api.listAccounts())

export const fetchSavingsAccount = savingsAction(
  'getAccount',
  (api, request: { tariff_id: string; period: string }) => api.getAccount(request),
)

export const depositSavings = savingsAction('deposit', (api, request: SavingsTransfer) =>
  api.deposit(request),
)

export const withdrawSavings = savingsAction('withdraw', (api, request: SavingsTransfer) =>
  api.withdraw(request),
)

export const fetchSavingsTransactions = savingsAction(
  'listTransactions',
  (api, request: SavingsTransactionsRequest) => api.listTransactions(request),
)

export const fetchAccountsSummary = savingsAction('accountsSummary', (api) => api.accountsSummary())

export const fetchFixedTariffs = savingsAction('listFixedTariffs', (api, request: TariffsRequest) =>
  api.listFixedTariffs(request),
)

export const fetchFixedAccounts = savingsAction(
  'listFixedAccounts',
  (api, request: { status?: string } | undefined) => api.listFixedAccounts(request),
)

export const fetchFixedAccount = savingsAction('getFixedAccount', (api, request: { account_id: string }) =>
  api.getFixedAccount(request),
)

export const previewFixedDeposit = savingsAction('previewFixedDeposit', (api, request: SavingsTransfer) =>
  api.previewFixedDeposit(request),
)

export const depositFixed = savingsAction('depositFixed', (api, request: FixedDepositRequest) =>
  api.depositFixed(request),
)

export const toggleAutoRenew = savingsAction('toggleAutoRenew', (api, request: AutoRenewal) =>
  api.toggleAutoRenew(request),
)

export const fetchFixedTransactions = savingsAction(
  'listFixedTransactions',
  (api, request: Partial<SavingsTransactionsRequest> | undefined) => api.listFixedTransactions(request),
)
