import { type ReactNode, useState } from 'react'

import { balanceIsZero, toDecimal } from '@/core/decimal'
import type { MessageKey } from '@/i18n/messageKey'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiButton } from '@/ui/controls/UiButton'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { BottomSheetAddCollateral, type BottomSheetAddCollateralProps } from './BottomSheetAddCollateral'
import type { Pricing } from './useProposal'
import type { CollateralAssetPair, CollateralType } from '../../data/collateralPairs'
import type { PricedProposal } from '../../data/creditLineRecords'
import { useBorrowData } from '../../data/useBorrowData'
import { BorrowCollateralValueSection } from '../collateral/collateralSections'
import { formatFigure } from '../formatFigure'
import { Headline } from '../Headline'
import { PageScroll } from '../page/PageScroll'

interface ProposalFormProps {
  proposal: PricedProposal
  pricing: Pricing<PricedProposal>
  limitLabel: MessageKey
  emptyTextCode?: MessageKey
  submitLabel: MessageKey
  submitTestID?: string
  onSubmit: () => Promise<unknown>
  /** An earlier proposal is still being carried out: its sheet may have been left. */
  waiting?: boolean
  sheetProps?: Pick<BottomSheetAddCollateralProps, 'estimateMode' | 'unchosenSubmitButtonText'>
  /** The assets on offer; `add` opens the sheet for one of them. */
  children: (add: (pair: CollateralAssetPair) => void) => ReactNode
}

/** The choice of collateral, under the limit that it gives: for the opening of a line and for an estimate. */
export function ProposalForm({
  proposal,
  pricing: { pledge, refreshing, refreshControl },
  limitLabel,
  emptyTextCode,
  submitLabel,
  submitTestID,
  onSubmit,
  waiting = false,
  sheetProps,
  children,
}: ProposalFormProps) {
  const { t } = useLocale()
  const { showBottomSheet } = useBottomSheet()
  const chosen = useBorrowData().getAssetDataForCollaterals(proposal.pledged_collateral)
  const [submitting, setSubmitting] = useState(false)
  const limit = proposal.borrowing_power.value
  const minimum = proposal.borrowing_power_min_limit
  const belowMinimum = toDecimal(minimum?.amount).greaterThan(limit.amount)

  function choose(pair: CollateralAssetPair, type: CollateralType) {
    // While a proposal is on its way to its last sheet, it stays as it is.
    if (submitting) return
    showBottomSheet('component', {
      component: (
        <BottomSheetAddCollateral
          asset={pair}
          collateralType={type}
          submit={(amount) => pledge({ asset: pair.collateralData.value.asset, amount }, type)}
          {...sheetProps}
        />
      ),
    })
  }

  function submit() {
    setSubmitting(true)
    return onSubmit().finally(() => setSubmitting(false))
  }

  return (
    <PageScroll
      refreshControl={refreshControl}
      footer={
        chosen.length > 0 && (
          <UiButton
            fullWidth
            testID={submitTestID}
            disabled={refreshing || belowMinimum || balanceIsZero(limit.amount)}
            loading={submitting || waiting}
            onPress={submit}
          >
            {submitLabel}
          </UiButton>
        )
      }
    >
      <Headline label={limitLabel}>{formatFigure(limit)}</Headline>
      {chosen.length > 0 && belowMinimum && (
        <AmpBlockView>
          <UiNotification
            type="info"
            message={t('borrow.open-credit-line.min-amount-info', { value: formatFigure(minimum) })}
          />
        </AmpBlockView>
      )}
      <BorrowCollateralValueSection
        totalValue={proposal.pledged_collateral_value ?? { asset: '', amount: '0' }}
        list={chosen}
        emptyTextCode={emptyTextCode}
        onPressCollateral={(pair) => choose(pair, 'chosen')}
      />
      {children((pair) => choose(pair, 'unchosen'))}
    </PageScroll>
  )
}
