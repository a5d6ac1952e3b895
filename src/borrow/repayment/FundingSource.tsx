import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { flexAlignCenter } from '@/ui/theme/tokens'

import type { RepaymentSourceType } from '../data/creditLineEnums'
import { CurrencyBadge } from '../parts/CurrencyBadge'

export interface Funding {
  source: RepaymentSourceType
  assetCode: string
}

export function FundingSource({ source, assetCode }: Funding) {
  return (
    <UiRow offset={8} styleContainer={flexAlignCenter}>
      <UiText tx={`borrow.repayment.fields.${source.toLowerCase()}`} font="medium" />
      <CurrencyBadge asset={assetCode} />
    </UiRow>
  )
}
