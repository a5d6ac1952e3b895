import { createAppThunk } from '@/core/state'

import { buildReportRequestBody, type StatementPeriod, type StatementReportFormat } from './statementReport'
import { StatementsAPI } from './StatementsAPI'

export interface StatementRequest {
  period: StatementPeriod
  format: StatementReportFormat
}

/** Aborting the dispatched action ends the download. */
export const generateStatementReport = createAppThunk(
  'statements/generateStatementReport',
  async ({ period, format }: StatementRequest, { dispatch, signal }) => {
    const api = await StatementsAPI.open(dispatch)
    return api.downloadWalletReport(format, buildReportRequestBody(period), signal)
  },
)
