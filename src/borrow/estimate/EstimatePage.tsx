import { useNavigation } from 'expo-router'

import { usePageLoad } from '@/core/hooks/usePageLoad'
import { useLocale } from '@/i18n/useLocale'
import { PendingPage } from '@/ui/feedback/PendingPage'
import { Search } from '@/ui/inputs/Search'
import { useSearch } from '@/ui/inputs/useSearch'
import { UiRow } from '@/ui/layout/UiRow'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { BottomSheetBorrowEstimateSummary } from './BottomSheetBorrowEstimateSummary'
import { type CollateralAssetPair, pairOffers } from '../data/collateralPairs'
import { useBorrowData } from '../data/useBorrowData'
import { BorrowCollateralListSection } from '../parts/collateral/collateralSections'
import { BorrowPage } from '../parts/page/BorrowPage'
import { OffersHeading } from '../parts/proposal/OffersHeading'
import { ProposalForm } from '../parts/proposal/ProposalForm'
import { useProposal } from '../parts/proposal/useProposal'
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
  const navigation = useNavigation()
  const { showBottomSheet } = useBottomSheet()
  const { assetsBorrow, fetchLendingAssets, fetchLendingEstimate } = useBorrowData()
  const pricing = useProposal(asset, fetchLendingEstimate)
  const load = usePageLoad(async () =>
    (await Promise.all([pricing.reprice(), assetsBorrow.length > 0 || fetchLendingAssets()])).every(Boolean),
  )
  if (load.state !== 'ready' || !pricing.proposal) return <PendingPage {...load} />

  async function submitCreditLineSummary() {
    const estimate = await pricing.reprice()
    if (estimate && navigation.isFocused())
      showBottomSheet('component', { component: <BottomSheetBorrowEstimateSummary estimate={estimate} /> })
  }

  const offers = pairOffers(pricing.proposal.available_collateral, assetsBorrow)
  return (
    <ProposalForm
      proposal={pricing.proposal}
      pricing={pricing}
      limitLabel="borrow.estimate.total-amount-title"
      emptyTextCode="borrow.estimate.empty-collateral-list"
      submitLabel="borrow.estimate.submit-button"
      onSubmit={submitCreditLineSummary}
      sheetProps={{
        estimateMode: true,
        unchosenSubmitButtonText: 'borrow.estimate.add-collateral.submit-button',
      }}
    >
      {(add) => offers.length > 0 && <Offers offers={offers} onPress={add} />}
    </ProposalForm>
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
      <OffersHeading />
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
