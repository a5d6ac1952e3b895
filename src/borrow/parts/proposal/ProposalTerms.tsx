import type { ReactNode } from 'react'
import { View } from 'react-native'

import type { Money } from '@/core/api/readers'
import { useLocale } from '@/i18n/useLocale'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import { UiRow } from '@/ui/layout/UiRow'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { UiText } from '@/ui/text/UiText'

import type { CollateralAssetPair } from '../../data/collateralPairs'
import type { LtvThresholds } from '../../data/creditLineRecords'
import { BorrowCreditLineLimitInfo } from '../BorrowCreditLineLimitInfo'
import { CollateralLine } from '../collateral/CollateralLine'
import { CurrencyBadge } from '../CurrencyBadge'
import { formatFigure } from '../formatFigure'
import { BorrowAprInfo } from '../ltv/BorrowAprInfo'
import { MaskedText } from '../MaskedText'

interface ProposalTermsProps {
  limit: Money
  collateralValue: Money | undefined
  thresholds: LtvThresholds | undefined
  maxApr: string | undefined
  collateral: readonly CollateralAssetPair[]
  /** Between the terms and the collateral. */
  notice?: ReactNode
}

const texts = 'borrow.open-credit-line.confirmation'

/** What a line would be like: the content of the confirmation of an opening and of the summary of an estimate. */
export function ProposalTerms({
  limit,
  collateralValue,
  thresholds,
  maxApr,
  collateral,
  notice,
}: ProposalTermsProps) {
  const { t } = useLocale()
  const count = collateral.length

  return (
    <UiRow column offset={12}>
      <DetailLines color="inputsBorder">
        <DetailLine label={`${texts}.fields.credit-line-asset`}>
          <CurrencyBadge asset={limit.asset} />
        </DetailLine>
        <DetailLine label={`${texts}.fields.credit-line-limit`} info={<BorrowCreditLineLimitInfo />}>
          <MaskedText>{formatFigure(limit)}</MaskedText>
        </DetailLine>
        <DetailLine label={`${texts}.fields.collateral-amount`}>
          <MaskedText>{formatFigure(collateralValue)}</MaskedText>
        </DetailLine>
        <DetailLine label={`${texts}.fields.liquidation-threshold`}>
          {thresholds?.liquidation ? `${thresholds.liquidation}%` : '-'}
        </DetailLine>
        <DetailLine label={`${texts}.fields.apr`} info={<BorrowAprInfo />}>
          {maxApr ? `0-${maxApr}%` : '-'}
        </DetailLine>
      </DetailLines>
      <ListSeparatorComponent color="inputsBorder" />
      {notice}
      <DetailLine label={`${texts}.assets.title`}>
        {t(`${texts}.assets.value`, { value: count, count })}
      </DetailLine>
      <View>
        {collateral.map((pair) => (
          <CollateralLine key={pair.collateralData.value.asset} pair={pair} flush />
        ))}
        {count === 0 && <UiText tx="borrow.collateral-value-section.empty" color="textGray" center />}
      </View>
    </UiRow>
  )
}
