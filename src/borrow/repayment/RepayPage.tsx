import { View } from 'react-native'

import { useAppSelector } from '@/core/state'
import { navigateToCreditLineRepayment } from '@/shell/navigation'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import { underField } from '@/ui/inputs/underField'
import { usePullToRefresh } from '@/ui/scroll/usePullToRefresh'
import { flexAlignEnd } from '@/ui/theme/tokens'
import { useAssetFromStore } from '@/wallet/data/assets/useAssetFromStore'

import { type Funding, FundingSource } from './FundingSource'
import { useRepayment } from './useRepayment'
import type { SecuredFinancing } from '../data/creditLineRecords'
import { useBorrowActions } from '../data/useBorrowActions'
import { WhatIfAmount } from '../parts/change/WhatIfAmount'
import { WhatIfButton } from '../parts/change/WhatIfButton'
import { formatFigure, formatWithCode } from '../parts/formatFigure'
import { Headline } from '../parts/Headline'
import { MaskedText } from '../parts/MaskedText'
import { BorrowPage } from '../parts/page/BorrowPage'
import { FreshLine } from '../parts/page/FreshLine'
import { Leave } from '../parts/page/Leave'
import { PageScroll } from '../parts/page/PageScroll'
import { WithLineId } from '../parts/page/WithLineId'

export function RepayPage() {
  return (
    <BorrowPage testID="borrow-repay-screen" title="borrow.repayment.title">
      <WithLineId content={WithFunding} />
    </BorrowPage>
  )
}

function WithFunding({ id }: { id: string }) {
  const { source, assetCode } = useAppSelector((state) => state.borrowStore.repayment.currentType)
  if (source && assetCode)
    return <FreshLine id={id}>{(line) => <Form line={line} funding={{ source, assetCode }} />}</FreshLine>
  return <Leave to={() => navigateToCreditLineRepayment({ replace: true, params: { id } })} />
}

const texts = 'borrow.repayment.fields'

function Form({ line, funding }: { line: SecuredFinancing; funding: Funding }) {
  const { fetchBorrowDetails } = useBorrowActions()
  const { asset } = line.available_to_use
  const wallet = useAssetFromStore(asset).asset
  const fromWallet = funding.source === 'WALLET'
  const pledged = line.collateral.find(
    ({ value }) => value.asset.toUpperCase() === funding.assetCode.toUpperCase(),
  )

  const { form, totalPayoff, takes, submitting, submit } = useRepayment(
    line,
    funding,
    fromWallet ? wallet?.balance : (pledged?.equivalent.amount ?? '0'),
  )
  const { refreshControl } = usePullToRefresh(() => fetchBorrowDetails({ id: line.id }))

  return (
    <PageScroll
      refreshControl={refreshControl}
      footer={
        <WhatIfButton
          form={form}
          label="borrow.repayment.buttons.submit"
          testID="borrow-repay-button-submit"
          onSubmit={submit}
        />
      }
    >
      <Headline label="borrow.repayment.total-amount">
        {formatWithCode({ asset: line.repayment.asset, amount: totalPayoff })}
      </Headline>
      <WhatIfAmount
        form={form}
        label="borrow.repayment.amount-placeholder"
        asset={asset}
        decimalDigits={wallet?.decimalDigits}
        disabled={submitting}
        testID="borrow-repay"
        hint={
          !fromWallet &&
          takes && (
            <MaskedText
              size={12}
              font="regular"
              color="textGray"
              right={false}
              style={underField}
            >{`${takes.asset} ≈ ${formatWithCode(takes)}`}</MaskedText>
          )
        }
      />
      <DetailLines>
        <DetailLine label={`${texts}.funding-source`}>
          <FundingSource {...funding} />
        </DetailLine>
        {fromWallet ? (
          <DetailLine label={`${texts}.available-balance`}>
            <MaskedText>{formatWithCode({ asset, amount: wallet?.balance })}</MaskedText>
          </DetailLine>
        ) : (
          <DetailLine label={`${texts}.available-balance-collateral`} alignTop>
            <View style={flexAlignEnd}>
              <MaskedText>
                {formatFigure(pledged?.equivalent ?? { asset, amount: '0' }, {
                  fiatSymbolAsText: true,
                  approxy: true,
                })}
              </MaskedText>
              {pledged && (
                <MaskedText size={12} font="regular" color="textGray">
                  {formatFigure(pledged.value)}
                </MaskedText>
              )}
            </View>
          </DetailLine>
        )}
        <DetailLine label={`${texts}.total-balance`}>
          <MaskedText>{formatWithCode(line.repayment)}</MaskedText>
        </DetailLine>
        <DetailLine label={`${texts}.pending-interest`}>
          <MaskedText>{formatWithCode(line.pending_interest ?? { asset: '', amount: '0' })}</MaskedText>
        </DetailLine>
      </DetailLines>
    </PageScroll>
  )
}
