import { usePageLoad } from '@/core/hooks/usePageLoad'
import { useAppSelector } from '@/core/state'
import { PendingPage } from '@/ui/feedback/PendingPage'
import { formatAmount } from '@/ui/format/formatAmount'
import { UiRow } from '@/ui/layout/UiRow'

import { CreditLineDepositBanner } from './CreditLineDepositBanner'
import { CreditLineLowBalance } from './CreditLineLowBalance'
import { useOpening } from './useOpening'
import type { SecuredFinancingPreview } from '../data/creditLineRecords'
import { useBorrowData } from '../data/useBorrowData'
import { BorrowCollateralListSection } from '../parts/collateral/collateralSections'
import { formatFigure } from '../parts/formatFigure'
import { MaskedText } from '../parts/MaskedText'
import { BorrowPage } from '../parts/page/BorrowPage'
import { HowItWorksButton } from '../parts/page/HowItWorksButton'
import { PageScroll } from '../parts/page/PageScroll'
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
  const { getAssetDataForCollaterals } = useBorrowData()
  const open = useOpening(preview, pricing)
  const offered = getAssetDataForCollaterals(preview.available_collateral)
  const opening = useAppSelector((state) => state.borrowStore.loadingState.confirm)

  return (
    <ProposalForm
      proposal={preview}
      pricing={pricing}
      limitLabel="borrow.open-credit-line.total-limit"
      submitLabel="borrow.open-credit-line.submit-button"
      submitTestID="borrow-open-credit-line-button-submit"
      onSubmit={open}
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
