import { useState } from 'react'

import { delay } from '@/core/platform'
import { useLocale } from '@/i18n/useLocale'
import { navigateToWallet } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import type { SecuredFinancingEstimate } from '../data/creditLineRecords'
import { useBorrowData } from '../data/useBorrowData'
import { ProposalTerms } from '../parts/proposal/ProposalTerms'
import { SheetButtons } from '../parts/SheetButtons'

export function BottomSheetBorrowEstimateSummary({ estimate }: { estimate: SecuredFinancingEstimate }) {
  const { t } = useLocale()
  const { hideBottomSheet } = useBottomSheet()
  const { getAssetDataForCollaterals } = useBorrowData()
  const [leaving, setLeaving] = useState(false)

  async function goToWallet() {
    setLeaving(true)
    hideBottomSheet()
    await delay(200)
    navigateToWallet({ dismiss: true })
  }

  return (
    <BottomSheetInner title={t('borrow.estimate.confirmation.title')}>
      <BottomSheetBlurScrollView>
        <ProposalTerms
          limit={estimate.borrowing_power.value}
          collateralValue={estimate.pledged_collateral_value}
          thresholds={estimate.ltv_threshold_percents}
          maxApr={estimate.max_apr}
          collateral={getAssetDataForCollaterals(estimate.pledged_collateral)}
        />
      </BottomSheetBlurScrollView>
      <SheetButtons>
        <UiButton type="secondary" fullWidth disabled={leaving} onPress={hideBottomSheet}>
          borrow.estimate.confirmation.buttons.cancel
        </UiButton>
        <UiButton fullWidth loading={leaving} onPress={goToWallet}>
          borrow.estimate.confirmation.buttons.confirm
        </UiButton>
      </SheetButtons>
    </BottomSheetInner>
  )
}
