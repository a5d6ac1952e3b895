import { useNavigation } from 'expo-router'
import { useRef } from 'react'

import { isRefusal } from '@/core/api/isRefusal'
import { getError } from '@/core/errors'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useAppSelector } from '@/core/state'
import { formatAmount } from '@/ui/format/formatAmount'
import { UiRow } from '@/ui/layout/UiRow'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { BottomSheetBorrowConfirmation } from './BottomSheetBorrowConfirmation'
import { CreditLineDepositBanner } from './CreditLineDepositBanner'
import { CreditLineLowBalance } from './CreditLineLowBalance'
import type { SecuredFinancingInitiation, SecuredFinancingPreview } from '../data/creditLineRecords'
import { useBorrowData } from '../data/useBorrowData'
import { BorrowCollateralListSection } from '../parts/collateral/collateralSections'
import { formatFigure } from '../parts/formatFigure'
import { MaskedText } from '../parts/MaskedText'
import { BorrowPage } from '../parts/page/BorrowPage'
import { HowItWorksButton } from '../parts/page/HowItWorksButton'
import { PageScroll } from '../parts/page/PageScroll'
import { PendingPage } from '../parts/page/PendingPage'
import { usePageLoad } from '../parts/page/usePageLoad'
import { useReturnToCreditLines } from '../parts/page/useReturnToCreditLines'
import { OffersHeading } from '../parts/proposal/OffersHeading'
import { ProposalForm } from '../parts/proposal/ProposalForm'
import { type Pricing, useProposal } from '../parts/proposal/useProposal'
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
  const pricing = useProposal(asset, borrow.fetchLendingPreview)
  const load = usePageLoad(async () => {
    const [overview, ...others] = await Promise.all([
      borrow.fetchBorrowOverview(),
      pricing.reprice(),
      borrow.assetsBorrow.length > 0 || borrow.fetchLendingAssets(),
    ])
    return (overview ?? borrow.overview) && others.every(Boolean)
  })
  const preview = pricing.proposal
  if (load.state !== 'ready' || !preview) return <PendingPage {...load} />

  const isZero = preview.available_collateral.length === 0 && preview.pledged_collateral.length === 0
  if (!isZero && borrow.overview?.has_enough_balance)
    return <Choice asset={asset} preview={preview} pricing={pricing} />

  return (
    <PageScroll>
      <CreditLineLowBalance
        type={isZero ? 'zero-balance' : 'low-balance'}
        value={formatAmount(MINIMUM_BALANCE, preview.total_borrowing_power?.asset)}
        asset={asset}
      />
      <CreditLineDepositBanner asset={asset} />
    </PageScroll>
  )
}

interface ChoiceProps {
  asset: string
  preview: SecuredFinancingPreview
  pricing: Pricing<SecuredFinancingPreview>
}

function Choice({ asset, preview, pricing }: ChoiceProps) {
  const navigation = useNavigation()
  const isMounted = useIsMounted()
  const returnToCreditLines = useReturnToCreditLines()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const { fetchInitialBorrow, getAssetDataForCollaterals } = useBorrowData()
  const offered = getAssetDataForCollaterals(preview.available_collateral)
  const opening = useAppSelector((state) => state.borrowStore.loadingState.confirm)
  /** Confirmed without an answer. Its line may exist: the same preview can only be sent with the same initiation. */
  const unanswered = useRef<{ operationId: string; initiation: SecuredFinancingInitiation }>(undefined)

  function handleErrorInBorrowConfirmation(error: unknown, isOpen: () => boolean) {
    if (!getError(error).is('INSUFFICIENT_COLLATERAL')) return
    if (isOpen()) hideBottomSheet()
    pricing.refresh()
  }

  async function submitOpenCreditLineForm() {
    const operationId = preview.operation_id
    const initiation =
      unanswered.current?.operationId === operationId
        ? unanswered.current.initiation
        : await fetchInitialBorrow({
            id: operationId,
            borrowLimit: preview.borrowing_power.value,
            collateral: preview.pledged_collateral.map(({ value }) => value),
          })
    if (!initiation) pricing.refresh()
    else if (navigation.isFocused()) {
      showBottomSheet('component', {
        component: (
          <BottomSheetBorrowConfirmation
            operationId={operationId}
            initiation={initiation}
            onFinish={returnToCreditLines}
            onClose={() => isMounted() && pricing.restart()}
            onError={(error, isOpen) => {
              unanswered.current = isRefusal(error) ? undefined : { operationId, initiation }
              handleErrorInBorrowConfirmation(error, isOpen)
            }}
          />
        ),
      })
    }
  }

  return (
    <ProposalForm
      proposal={preview}
      pricing={pricing}
      limitLabel="borrow.open-credit-line.total-limit"
      submitLabel="borrow.open-credit-line.submit-button"
      submitTestID="borrow-open-credit-line-button-submit"
      onSubmit={submitOpenCreditLineForm}
      waiting={opening}
    >
      {(add) => (
        <UiRow column offset={16}>
          {offered.length > 0 && (
            <>
              <UiRow column offset={8}>
                <OffersHeading />
                <MaskedText
                  tx="borrow.open-credit-line.estimated-total-limit"
                  txOptions={{ value: formatFigure(preview.total_borrowing_power) }}
                  font="regular"
                  color="textGray"
                  center
                />
              </UiRow>
              <BorrowCollateralListSection list={offered} onPressCollateral={add} />
            </>
          )}
          <CreditLineDepositBanner asset={asset} />
        </UiRow>
      )}
    </ProposalForm>
  )
}
