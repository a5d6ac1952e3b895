import type { WhatIf } from './useWhatIf'
import type { SecuredFinancing, SecuredFinancingImpact } from '../../data/creditLineRecords'
import { thresholdProps } from '../ltv/ltvZones'

/** What the gauge of an amount form shows: the line as it would be, else as it was last heard of. */
export function whatIfRates(line: SecuredFinancing, { shown, last }: WhatIf<SecuredFinancingImpact>) {
  const after = shown?.answer.impact
  return {
    ltv: after?.ltv_percent.after ?? last?.impact.ltv_percent.before ?? line.ltv,
    apr: after?.apr_percent.after ?? last?.impact.apr_percent.before ?? line.apr_percent,
    ...thresholdProps(after?.ltv_threshold_percents?.after ?? line.ltv_threshold_percents),
  }
}
