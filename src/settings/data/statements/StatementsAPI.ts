import type { AxiosResponse } from 'axios'

import { pathSegment } from '@/core/api/BaseAPI'
import { StatisticsAPI } from '@/wallet/data/statistics/StatisticsAPI'

import {
  assertValidReportCsv,
  getHeaderValue,
  isCsvContentType,
  parseWalletReportResponseData,
  resolveReportFilename,
  type StatementReport,
} from './statementReport'

/** The one endpoint of the statistics family that answers with a file. */
export class StatementsAPI extends StatisticsAPI {
  /** A report takes as long as it takes: only the signal ends the wait. */
  async downloadWalletReport(
    format: string,
    body: object = {},
    signal?: AbortSignal,
  ): Promise<StatementReport> {
    const url = this.makeURL(`wallet/report/${pathSegment(format)}`)
    const request = this.provider.post<unknown>(url, body, {
      headers: { Accept: 'text/csv' },
      timeout: 0,
      signal,
      responseType: 'text',
      transformResponse: (data, headers, status) =>
        parseWalletReportResponseData(data, status, getHeaderValue(headers, 'Content-Type')),
    })
    return this.handleRequest(request.then((answer) => readReport(format, answer)))
  }
}

function readReport(format: string, answer: AxiosResponse<unknown>): AxiosResponse<StatementReport> {
  const { data, headers } = answer
  if (!isCsvContentType(getHeaderValue(headers, 'Content-Type')) || typeof data !== 'string') {
    throw new Error('Statement report response is not text/csv')
  }
  assertValidReportCsv(data)
  const filename = resolveReportFilename(format, getHeaderValue(headers, 'Content-Disposition'))
  return { ...answer, data: { content: data, filename } }
}
