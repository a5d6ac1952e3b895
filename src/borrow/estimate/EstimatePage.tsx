import { useNavigation } from 'expo-router'
import { useState } from 'react'

import type { Money } from '@/core/api/readers'
import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { Search } from '@/ui/inputs/Search'
import { useSearch } from '@/ui/inputs/useSearch'
import { UiRow } from '@/ui/layout/UiRow'
import { usePullToRefresh } from '@/ui/scroll/usePullToRefresh'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'

import { BottomSheetBorrowEstimateSummary } from './BottomSheetBorrowEstimateSummary'
import { type CollateralAssetPair } from '../data/collateralPairs'
import { useBorrowData } from '../data/useBorrowData'
import {
  BorrowCollateralListSection,
  BorrowCollateralValueSection,
} from '../parts/collateral/collateralSections'
import { BorrowPage } from '../parts/page/BorrowPage'
import { PageScroll } from '../parts/page/PageScroll'
import { PendingPage } from '../parts/page/PendingPage'
import { useFirstLoad } from '../parts/page/useFirstLoad'
import { judgeLimit } from '../parts/proposal/judgeLimit'
import { ProposalLimit } from '../parts/proposal/ProposalLimit'
import { useCollateralChoice } from '../parts/proposal/useCollateralChoice'
import { WithBorrowAsset } from '../parts/proposal/WithBorrowAsset'

/** What credit line any collateral would give, whether the wallet holds it or not. */
export function EstimatePage() {
  return (
    <BorrowPage testID="borrow-estimate-screen" title="borrow.estimate.title">
      <WithBorrowAsset content={Content} />
    </BorrowPage>
  )
}

function Content({ asset }: { asset: string }) {
  const { assetsBorrow, fetchLendingAssets, fetchLendingEstimate } = useBorrowData()
  const estimate = (chosenCollateralList: Money[]) =>
    fetchLendingEstimate({ borrowAssetCode: asset.toUpperCase(), chosenCollateralList })

  const load = useFirstLoad(async () =>
    (await Promise.all([estimate([]), assetsBorrow.length > 0 || fetchLendingAssets()])).every(Boolean),
  )
  return load.state === 'ready' ? <Calculator estimate={estimate} /> : <PendingPage {...load} />
}

function Calculator({ estimate }: { estimate: (collateral: Money[]) => Promise<unknown> }) {
  const navigation = useNavigation()
  const { showBottomSheet } = useBottomSheet()
  const borrow = useBorrowData()
  const {
    chosenAssetsEstimateCollateral: chosen,
    totalEstimateCreditLine: limit,
    minLimitEstimateCollateral: minimum,
  } = borrow
  const [submitting, setSubmitting] = useState(false)

  const { choose, reprice: updateEstimate } = useCollateralChoice('currentEstimate', estimate, {
    estimateMode: true,
    unchosenSubmitButtonText: 'borrow.estimate.add-collateral.submit-button',
  })
  const { refreshing, refreshControl } = usePullToRefresh(updateEstimate)

  async function submitCreditLineSummary() {
    setSubmitting(true)
    const estimated = await updateEstimate()
    setSubmitting(false)
    if (estimated && navigation.isFocused())
      showBottomSheet('component', { component: <BottomSheetBorrowEstimateSummary /> })
  }

  return (
    <PageScroll
      refreshControl={refreshControl}
      footer={
        chosen.length > 0 && (
          <UiButton
            fullWidth
            disabled={refreshing || !judgeLimit(limit, minimum).sufficient}
            loading={submitting}
            onPress={submitCreditLineSummary}
          >
            borrow.estimate.submit-button
          </UiButton>
        )
      }
    >
      <ProposalLimit
        label="borrow.estimate.total-amount-title"
        limit={limit}
        minimum={minimum}
        hasCollateral={chosen.length > 0}
      />
      <BorrowCollateralValueSection
        totalValue={borrow.totalEstimateCollateralValue}
        list={chosen}
        emptyTextCode="borrow.estimate.empty-collateral-list"
        onPressCollateral={(pair) => choose(pair, 'chosen')}
      />
      {borrow.assetsEstimateCollateral.length > 0 && (
        <Offers offers={borrow.assetsEstimateCollateral} onPress={(pair) => choose(pair, 'unchosen')} />
      )}
    </PageScroll>
  )
}

function Offers({
  offers,
  onPress,
}: {
  offers: CollateralAssetPair[]
  onPress: (pair: CollateralAssetPair) => void
}) {
  const { t } = useLocale()
  const { onSearch, filterSearch } = useSearch(['assetData.ticker', 'assetData.name', 'assetData.code'])
  const found = filterSearch(offers)

  return (
    <UiRow column offset={16}>
      <UiText
        tx="borrow.open-credit-line.choose-collateral.title"
        role="heading"
        size={16}
        font="medium"
        center
      />
      <Search
        size="medium"
        iconIsGray
        visibleCancelButton={false}
        autoFocus={false}
        placeholder={t('borrow.estimate.search-input')}
        onChangeText={(query) => onSearch(query.trim())}
      />
      {found.length > 0 ? (
        <BorrowCollateralListSection
          list={found}
          itemConfig={{ withoutAmountSection: true, withoutEquivalentSection: true }}
          onPressCollateral={onPress}
        />
      ) : (
        <SearchEmpty offset={16} />
      )}
    </UiRow>
  )
}
