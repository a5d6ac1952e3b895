import { useLocalSearchParams, useNavigation } from 'expo-router'
import { useEffect, useEffectEvent, useState } from 'react'

import { routeId, routeText } from '@/core/links/routeText'
import { useLocale } from '@/i18n/useLocale'
import { navigateToCreditLine, navigateToCreditLineHistory } from '@/shell/navigation'
import { Loading } from '@/ui/controls/Loading'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import { formatAmount, formatPercent } from '@/ui/format/formatAmount'
import { formatDate } from '@/ui/format/formatDate'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { flexAlignCenter } from '@/ui/theme/tokens'

import type { SecuredFinancingOperation } from '../data/creditLineRecords'
import { getOperationTypeName, normalizeOperationAmount } from '../data/operations'
import { useBorrowActions } from '../data/useBorrowActions'
import { CopyableId } from '../parts/CopyableId'
import { formatFigure } from '../parts/formatFigure'
import { MaskedText } from '../parts/MaskedText'
import { BorrowPage } from '../parts/page/BorrowPage'
import { PageScroll } from '../parts/page/PageScroll'

export function OperationDetailsPage() {
  const { id, operationId } = useLocalSearchParams()
  const wanted = routeText(operationId) ?? ''
  return (
    <BorrowPage testID="borrow-operation-detail-screen">
      <Content key={wanted} operationId={wanted} lineId={routeId(id)} />
    </BorrowPage>
  )
}

function Content({ operationId, lineId }: { operationId: string; lineId: string | undefined }) {
  const navigation = useNavigation()
  const { fetchBorrowOperation } = useBorrowActions()
  const [operation, setOperation] = useState<SecuredFinancingOperation>()

  // The history takes this page's place: there is nothing here to come back to.
  function giveWay() {
    if (!navigation.isFocused()) return
    if (lineId) navigateToCreditLineHistory(lineId, true)
    else navigateToCreditLine()
  }

  const load = useEffectEvent(() =>
    fetchBorrowOperation({ requestData: { operation_id: operationId } }).then((answer) =>
      answer ? setOperation(answer.operation) : giveWay(),
    ),
  )
  useEffect(() => void load(), [])

  return operation ? <Operation operation={operation} /> : <Loading />
}

function Operation({ operation }: { operation: SecuredFinancingOperation }) {
  const { t, locale } = useLocale()
  const {
    id,
    type,
    amount: { amount, asset },
    created_at,
  } = operation
  const isInterest = type === 'DAILY_INTEREST_ACCRUAL'
  const isPartial = type === 'PARTIAL_REPAYMENT'

  return (
    <PageScroll>
      <UiRow column offset={8} offsetBottom={8}>
        {type ? (
          <UiText size={16} center>
            {getOperationTypeName(type, locale)}
          </UiText>
        ) : null}
        {type && amount ? (
          <BalanceAmountText size={24} font="medium" center>
            {formatAmount(normalizeOperationAmount(amount, type), asset)}
          </BalanceAmountText>
        ) : null}
      </UiRow>
      <DetailLines>
        <CopyableId id={id} label="borrow.operation-details.transaction-id" />
        <DetailLine label="borrow.operation-details.funding-source">
          <UiRow offset={4} styleContainer={flexAlignCenter}>
            <CurrencyIcon name={asset} size={16} />
            <UiText font="medium">{`${asset} ${t('borrow.operation-details.credit-line')}`}</UiText>
          </UiRow>
        </DetailLine>
        <DetailLine label="borrow.operation-details.date">{formatDate(created_at, locale)}</DetailLine>
        {isInterest && (
          <DetailLine label="borrow.operation-details.ltv">{formatPercent(operation.ltv_percent)}</DetailLine>
        )}
        {isInterest && (
          <DetailLine label="borrow.operation-details.apr">{formatPercent(operation.apr_percent)}</DetailLine>
        )}
        {isPartial && (
          <DetailLine label="borrow.operation-details.interest">
            <MaskedText>{formatFigure(operation.interest)}</MaskedText>
          </DetailLine>
        )}
        {isPartial && (
          <DetailLine label="borrow.operation-details.principal">
            <MaskedText>{formatFigure(operation.principal)}</MaskedText>
          </DetailLine>
        )}
      </DetailLines>
    </PageScroll>
  )
}
