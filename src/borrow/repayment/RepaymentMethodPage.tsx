import type { ReactNode } from 'react'

import { usePageLoad } from '@/core/hooks/usePageLoad'
import { navigateToBack, navigateToCreditLineRepay } from '@/shell/navigation'
import { CurrencyItem } from '@/ui/display/CurrencyItem'
import { PendingPage } from '@/ui/feedback/PendingPage'
import { formatAmount } from '@/ui/format/formatAmount'
import { UiRow } from '@/ui/layout/UiRow'
import { usePullToRefresh } from '@/ui/scroll/usePullToRefresh'
import { UiText } from '@/ui/text/UiText'
import { useAssetFromStore } from '@/wallet/data/assets/useAssetFromStore'
import { useWalletBalances } from '@/wallet/data/balances/useWalletBalances'

import type { RepaymentSourceType } from '../data/creditLineEnums'
import { useBorrowData } from '../data/useBorrowData'
import { BorrowCollateralListSection } from '../parts/collateral/collateralSections'
import { MaskedText } from '../parts/MaskedText'
import { BorrowPage } from '../parts/page/BorrowPage'
import { PageScroll } from '../parts/page/PageScroll'
import { WithLineId } from '../parts/page/WithLineId'
import { Plate } from '../parts/Plate'

/** Where the money for a repayment is to come from. */
export function RepaymentMethodPage() {
  return (
    <BorrowPage testID="borrow-repayment-screen" title="borrow.repayment-choose-method.title">
      <WithLineId content={Content} otherwise={navigateToBack} />
    </BorrowPage>
  )
}

function Content({ id }: { id: string }) {
  const {
    creditLine,
    chosenAssetsCollateralInCredit,
    fetchBorrowDetails,
    fetchLendingAssets,
    setCurrentRepaymentType,
  } = useBorrowData(id)
  const balances = useWalletBalances(true)
  const { asset } = useAssetFromStore(creditLine?.available_to_use.asset)

  const load = usePageLoad(async () => {
    await balances.fetch()
    return (await fetchLendingAssets()) && fetchBorrowDetails({ id })
  })
  const { refreshControl } = usePullToRefresh(() => balances.fetch().then(() => fetchBorrowDetails({ id })))
  if (load.state !== 'ready' || !creditLine) return <PendingPage {...load} />

  function choose(source: RepaymentSourceType, assetCode: string) {
    setCurrentRepaymentType({ source, assetCode })
    navigateToCreditLineRepay({ params: { id } })
  }

  return (
    <PageScroll refreshControl={refreshControl}>
      <Method name="wallet">
        {asset && (
          <Plate>
            <CurrencyItem
              data={asset}
              onPress={({ code }) => choose('WALLET', code)}
              leftComponentOnCenter
              testID="borrow-repayment-from-wallet"
              leftTopComponent={<MaskedText>{formatAmount(asset.balance, asset.code)}</MaskedText>}
            />
          </Plate>
        )}
      </Method>
      <Method name="collateral">
        <BorrowCollateralListSection
          list={chosenAssetsCollateralInCredit}
          onPressCollateral={({ collateralData }) => choose('COLLATERAL', collateralData.value.asset)}
        />
      </Method>
    </PageScroll>
  )
}

function Method({ name, children }: { name: 'wallet' | 'collateral'; children: ReactNode }) {
  return (
    <UiRow column offset={12} offsetBottom={8}>
      <UiRow column offset={4}>
        <UiText tx={`borrow.repayment-choose-method.${name}.title`} role="heading" size={16} font="medium" />
        <UiText tx={`borrow.repayment-choose-method.${name}.description`} color="textGray" />
      </UiRow>
      {children}
    </UiRow>
  )
}
