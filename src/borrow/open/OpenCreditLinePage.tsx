import { useNavigation } from 'expo-router'
import { useState } from 'react'

import type { Money } from '@/core/api/readers'
import { getError } from '@/core/errors'
import { UiButton } from '@/ui/controls/UiButton'
import { formatAmount } from '@/ui/format/formatAmount'
import { UiRow } from '@/ui/layout/UiRow'
import { usePullToRefresh } from '@/ui/scroll/usePullToRefresh'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'

import { BottomSheetBorrowConfirmation } from './BottomSheetBorrowConfirmation'
import { CreditLineDepositBanner } from './CreditLineDepositBanner'
import { CreditLineLowBalance } from './CreditLineLowBalance'
import { type CollateralAssetPair, type CollateralType } from '../data/collateralPairs'
import { useBorrowData } from '../data/useBorrowData'
import {
  BorrowCollateralListSection,
  BorrowCollateralValueSection,
} from '../parts/collateral/collateralSections'
import { formatFigure } from '../parts/formatFigure'
import { MaskedText } from '../parts/MaskedText'
import { BorrowPage } from '../parts/page/BorrowPage'
import { HowItWorksButton } from '../parts/page/HowItWorksButton'
import { PageScroll } from '../parts/page/PageScroll'
import { PendingPage } from '../parts/page/PendingPage'
import { useFirstLoad } from '../parts/page/useFirstLoad'
import { judgeLimit } from '../parts/proposal/judgeLimit'
import { ProposalLimit } from '../parts/proposal/ProposalLimit'
import { useCollateralChoice } from '../parts/proposal/useCollateralChoice'
import { WithBorrowAsset } from '../parts/proposal/WithBorrowAsset'

export function OpenCreditLinePage() {
  return (
    <BorrowPage
      testID="borrow-open-credit-line-screen"
      title="borrow.open-credit-line.title"
      action={<HowItWorksButton />}
    >
      <WithBorrowAsset content={Content} />
    </BorrowPage>
  )
}

/** The server doesn't say how much a wallet must hold. */
const MINIMUM_BALANCE = '100'

function Content({ asset }: { asset: string }) {
  const borrow = useBorrowData()
  const preview = (chosenCollateralList: Money[]) =>
    borrow.fetchLendingPreview({ borrowAssetCode: asset.toUpperCase(), chosenCollateralList })

  const load = useFirstLoad(async () => {
    const [overview, ...others] = await Promise.all([
      borrow.fetchBorrowOverview(),
      preview([]),
      borrow.assetsBorrow.length > 0 || borrow.fetchLendingAssets(),
    ])
    return (overview ?? borrow.overview) && others.every(Boolean)
  })
  if (load.state !== 'ready') return <PendingPage {...load} />

  const isZero = borrow.assetsCollateral.length === 0 && borrow.chosenAssetsCollateral.length === 0
  if (!isZero && borrow.overview?.has_enough_balance) return <Choice asset={asset} preview={preview} />

  return (
    <PageScroll>
      <CreditLineLowBalance
        type={isZero ? 'zero-balance' : 'low-balance'}
        value={formatAmount(MINIMUM_BALANCE, borrow.estimatedCreditLine?.asset)}
        asset={asset}
      />
      <CreditLineDepositBanner asset={asset} />
    </PageScroll>
  )
}

function Choice({ asset, preview }: { asset: string; preview: (collateral: Money[]) => Promise<unknown> }) {
  const navigation = useNavigation()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const borrow = useBorrowData()
  const {
    chosenAssetsCollateral: chosen,
    assetsCollateral: offered,
    totalCreditLine: limit,
    borrowMinLimit,
  } = borrow
  const [submitting, setSubmitting] = useState(false)

  const { choose, reprice } = useCollateralChoice('currentPreview', preview)
  const { refresh: updatePreview, refreshing, refreshControl } = usePullToRefresh(reprice)

  function handleErrorInBorrowConfirmation(error: unknown) {
    if (!getError(error).is('INSUFFICIENT_COLLATERAL')) return
    hideBottomSheet()
    updatePreview()
  }

  async function submitOpenCreditLineForm() {
    if (!limit) return
    const operationId = borrow.previewOperationId ?? ''
    setSubmitting(true)
    const initiated = await borrow.fetchInitialBorrow({
      id: operationId,
      borrowLimit: limit,
      collateral: chosen.map(({ collateralData }) => collateralData.value),
    })
    setSubmitting(false)
    if (!initiated) updatePreview()
    else if (navigation.isFocused()) {
      showBottomSheet('component', {
        component: (
          <BottomSheetBorrowConfirmation
            operationId={operationId}
            onError={handleErrorInBorrowConfirmation}
          />
        ),
      })
    }
  }

  // While a proposal is on its way to its confirmation, it stays as it is.
  const onPress = (type: CollateralType) => (pair: CollateralAssetPair) => {
    if (!submitting) choose(pair, type)
  }

  return (
    <PageScroll
      refreshControl={refreshControl}
      footer={
        chosen.length > 0 && (
          <UiButton
            fullWidth
            testID="borrow-open-credit-line-button-submit"
            disabled={refreshing || !judgeLimit(limit, borrowMinLimit).sufficient}
            loading={submitting}
            onPress={submitOpenCreditLineForm}
          >
            borrow.open-credit-line.submit-button
          </UiButton>
        )
      }
    >
      <ProposalLimit
        label="borrow.open-credit-line.total-limit"
        limit={limit}
        minimum={borrowMinLimit}
        hasCollateral={chosen.length > 0}
      />
      <BorrowCollateralValueSection
        totalValue={borrow.totalCollateralValue}
        list={chosen}
        onPressCollateral={onPress('chosen')}
      />
      <UiRow column offset={16}>
        {offered.length > 0 && (
          <>
            <UiRow column offset={8}>
              <UiText
                tx="borrow.open-credit-line.choose-collateral.title"
                role="heading"
                size={16}
                font="medium"
                center
              />
              <MaskedText
                tx="borrow.open-credit-line.estimated-total-limit"
                txOptions={{ value: formatFigure(borrow.estimatedCreditLine) }}
                font="regular"
                color="textGray"
                center
              />
            </UiRow>
            <BorrowCollateralListSection list={offered} onPressCollateral={onPress('unchosen')} />
          </>
        )}
        <CreditLineDepositBanner asset={asset} />
      </UiRow>
    </PageScroll>
  )
}
