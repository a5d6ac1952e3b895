/*
 * Defines the store action that downloads a wallet report: the period becomes the request body,
 * the format goes along as it is, and the action's abort signal is handed to the API client.
 */
import { apiActions } from '@/core/state'

import { buildReportRequestBody, type StatementPeriod, type StatementReportFormat } from './statementReport'
import { StatementsAPI } from './StatementsAPI'

export interface StatementRequest {
  period: StatementPeriod
  format: StatementReportFormat
}

const statementsAction = apiActions((dispatch) => StatementsAPI.open(dispatch), 'statements/')

/** Aborting the dispatched action ends the download. */
export const generateStatementReport = statementsAction(
  'generateStatementReport',
  (api, { period, format }: StatementRequest, { signal }) =>
    api.downloadWalletReport(format, buildReportRequestBody(period), signal),
)
