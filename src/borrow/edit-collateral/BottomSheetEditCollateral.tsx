/*
 * Shows the sheet where the user types how much of a collateral asset to add or withdraw.
 * useCollateralChange supplies the line, the amount held and the means to price and review a
 * change; useWhatIf runs the amount field with them. Confirming prices the amount again and passes
 * the answer to review. A withdrawal also shows how much can be released, which comes from
 * useReleaseLimit.
 */
import { AddCollateralSchema } from '@/core/forms/creditLineSchemas'
import { validate } from '@/core/forms/validation'
import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { DetailLine } from '@/ui/display/DetailLine'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { InfoTooltip } from '@/ui/feedback/InfoTooltip'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import type { CollateralChangeProps } from './collateralChange'
import { useCollateralChange } from './useCollateralChange'
import { useReleaseLimit } from './useReleaseLimit'
import type { SecuredFinancingImpact } from '../data/creditLineRecords'
import { useWhatIf } from '../parts/change/useWhatIf'
import { WhatIfAmount } from '../parts/change/WhatIfAmount'
import { WhatIfButton } from '../parts/change/WhatIfButton'
import { whatIfRates } from '../parts/change/whatIfRates'
import { CollateralSheet } from '../parts/collateral/CollateralSheet'
import { formatFigure } from '../parts/formatFigure'
import { AprSection } from '../parts/ltv/AprSection'
import { MaskedText } from '../parts/MaskedText'

const texts = 'borrow.edit-collateral'

export function BottomSheetEditCollateral(props: CollateralChangeProps) {
  const { asset, collateralType, cancel } = props
  const { t } = useLocale()
  const { hideBottomSheet } = useBottomSheet()
  const { line, held, catchUp, ask, review } = useCollateralChange(props)
  const adding = collateralType === 'add'
  // Called in both directions, because hooks must run on every render; the third argument tells it
  // whether this is a withdrawal.
  const limit = useReleaseLimit(line, held.asset, !adding, catchUp)

  const form = useWhatIf<SecuredFinancingImpact>({
    line,
    ask(size) {
      // Pricing a withdrawal also refreshes the limit shown. The reload is not awaited, so it does
      // not hold up the request.
      if (!adding) limit.reloadQuietly()
      return ask(size)
    },
    amountOf: ({ amount }) => amount.amount,
    // What is pledged bounds a withdrawal here; whether that much can be spared, the server judges.
    check: (amount) => validate(AddCollateralSchema, { amount, balance: held.amount }),
    skipsInvalid: true,
    keepsAmount: true,
  })

  async function submitForm() {
    // The review gets the answer for the amount as it stands at submit. Without an answer this
    // sheet simply stays open.
    const priced = await form.price()
    if (priced) review(priced)
  }

  // Hides this sheet first, so that anything the caller shows in cancel is not hidden along with
  // it.
  function handleOnCancel() {
    hideBottomSheet()
    cancel()
  }

  // The balance row shows the wallet's amount when adding and the release limit when withdrawing.
  // That limit can be lower than the balance used in the check: with 2 pledged and 0.5 releasable
  // the row says 0.5, while an entry of 1 is still within the checked balance and the server has
  // to judge it.
  return (
    <CollateralSheet
      title={`${texts}.${collateralType}.title`}
      asset={asset}
      ltvText={`${texts}.common.ltv`}
      withoutTotalInfo={!adding}
      buttons={[
        <UiButton key="cancel" type="secondary" fullWidth disabled={form.asking} onPress={handleOnCancel}>
          {t(`${texts}.common.buttons.cancel`)}
        </UiButton>,
        <WhatIfButton
          key="confirm"
          form={form}
          label={`${texts}.common.buttons.confirm`}
          onSubmit={submitForm}
        />,
      ]}
    >
      <DetailLine
        label={`${texts}.${collateralType}.balance-field`}
        info={!adding && <BorrowAvailableWithdrawalInfo />}
      >
        <UiSkeleton loading={limit.awaited} width={96}>
          <MaskedText uppercase>{formatFigure(adding ? held : limit.value)}</MaskedText>
        </UiSkeleton>
      </DetailLine>
      <WhatIfAmount
        form={form}
        label={`${texts}.${adding ? 'add' : 'common'}.amount-placeholder`}
        asset={held.asset}
        decimalDigits={asset.assetData?.decimalDigits}
        testID="borrow-collateral"
      />
      <AprSection background="gray" {...whatIfRates(line, form)} />
    </CollateralSheet>
  )
}

function BorrowAvailableWithdrawalInfo() {
  return (
    <InfoTooltip
      title="borrow.tooltips.available-withdrawal.title"
      description="borrow.tooltips.available-withdrawal.description"
      iconColor="text"
      iconSize={12}
    />
  )
}
