/*
 * Lets the user draw money from a credit line. The page passes the line's id down to a form, which
 * asks what the typed amount would do and shows the resulting rates. Submitting prices the amount
 * again and opens the confirmation sheet with that answer; success is reported, the line is
 * reloaded and the user is sent back to the credit lines. The form's last answer feeds both the
 * headline and the balance check, so the two agree.
 */
import { useNavigation } from 'expo-router'

import { UseCreditSchema } from '@/core/forms/creditLineSchemas'
import { validate } from '@/core/forms/validation'
import { delay } from '@/core/platform'
import { requestStoreReview } from '@/core/requestStoreReview'
import { getAssetTicker } from '@/core/text/assetTicker'
import { useLocale } from '@/i18n/useLocale'
import { borrowLoanTaken } from '@/integrations/analytics/taps'
import { useNotifications } from '@/ui/feedback/useNotifications'
import { formatAmount } from '@/ui/format/formatAmount'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { useAssetFromStore } from '@/wallet/data/assets/useAssetFromStore'

import { BottomSheetBorrowUseConfirmation } from './BottomSheetBorrowUseConfirmation'
import type { SecuredFinancing, SecuredFinancingImpact } from '../data/creditLineRecords'
import { lineRequest, storedLine } from '../data/lineRequest'
import { useBorrowActions } from '../data/useBorrowActions'
import { useCatchUp } from '../parts/change/useCatchUp'
import { type Priced, useWhatIf } from '../parts/change/useWhatIf'
import { WhatIfAmount } from '../parts/change/WhatIfAmount'
import { WhatIfButton } from '../parts/change/WhatIfButton'
import { whatIfRates } from '../parts/change/whatIfRates'
import { formatWithCode } from '../parts/formatFigure'
import { Headline } from '../parts/Headline'
import { AprSection } from '../parts/ltv/AprSection'
import { BorrowPage } from '../parts/page/BorrowPage'
import { FreshLine } from '../parts/page/FreshLine'
import { PageScroll } from '../parts/page/PageScroll'
import { useReturnToCreditLines } from '../parts/page/useReturnToCreditLines'
import { WithLineId } from '../parts/page/WithLineId'

/** Moves money from a line into the wallet. */
export function UseCreditLinePage() {
  return (
    <BorrowPage testID="borrow-use-credit-line-screen" title="borrow.use-credit-line.title">
      <WithLineId content={Content} />
    </BorrowPage>
  )
}

function Content({ id }: { id: string }) {
  return <FreshLine id={id}>{(line) => <Form line={line} />}</FreshLine>
}

function Form({ line }: { line: SecuredFinancing }) {
  const { t } = useLocale()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const { showNotification } = useNotifications()
  const navigation = useNavigation()
  const returnToCreditLines = useReturnToCreditLines()
  const { fetchUseImpactBorrow, fetchBorrowDetails } = useBorrowActions()
  const catchUp = useCatchUp(line.id)
  const { asset } = line.available_to_use
  // Undefined while the store has no such asset; the amount field is then given no number of
  // digits.
  const decimalDigits = useAssetFromStore(asset).asset?.decimalDigits

  // The figure from the last answer takes precedence over the line's own, which serves until there
  // is one. With '500' on the line and '450' as the answer's before, 450 is shown and checked
  // against.
  const available = (last: SecuredFinancingImpact | undefined) =>
    last?.impact.available_to_use?.before?.amount ?? line.available_to_use.amount

  const form = useWhatIf<SecuredFinancingImpact>({
    line,
    // storedLine is called for each request and not once per render, so the request is built from
    // what it returns at that moment.
    ask: (size) =>
      fetchUseImpactBorrow({
        requestData: { ...lineRequest(storedLine(line)), amount: { ...size, asset } },
        callbacks: { error: catchUp },
      }),
    amountOf: ({ amount }) => amount.amount,
    check: (amount, last) => validate(UseCreditSchema, { amount, balance: available(last) }),
  })

  const reload = () => fetchBorrowDetails({ id: line.id, withoutErrorAlert: true })

  // Takes the priced amount and not the field's, so the event and the notification name the sum
  // that was confirmed.
  async function conclude(amount: string) {
    borrowLoanTaken(amount, asset)
    showNotification(
      'success',
      t('borrow.success-alerts.use-funds', { amount: formatAmount(amount), currency: getAssetTicker(asset) }),
    )
    // The list may be long in coming, and the user may look at another page about this line by now.
    void reload()
    // On another page the sheet on screen may not be this one, so it is left alone and no store
    // review is requested. The return to the credit lines is called in both cases.
    if (navigation.isFocused()) {
      hideBottomSheet()
      await delay(100)
      void requestStoreReview()
    }
    returnToCreditLines()
  }

  function review(priced: Priced<SecuredFinancingImpact>) {
    // The sheet gets the figures of the newer version, or gives way to the form if they won't do.
    async function renew(isOpen: () => boolean) {
      // Pricing takes time, so isOpen is asked after it: a sheet dismissed in the meantime must
      // not be brought back.
      const repriced = await form.price()
      if (!isOpen()) return
      // The new sheet gets a renew of its own, so this can repeat each time the line turns out to
      // have changed.
      if (repriced) review(repriced)
      else hideBottomSheet()
    }

    showBottomSheet('component', {
      component: (
        <BottomSheetBorrowUseConfirmation
          line={storedLine(line)}
          priced={priced}
          onDone={() => conclude(priced.amount)}
          reload={reload}
          onOutdated={renew}
        />
      ),
    })
  }

  async function submit() {
    // Without a priced answer no sheet opens, and neither does one if the user left the page
    // during the wait.
    const priced = await form.price()
    if (priced && navigation.isFocused()) review(priced)
  }

  return (
    <PageScroll
      footer={
        <WhatIfButton
          form={form}
          label="borrow.use-credit-line.submit-button"
          testID="borrow-use-button-submit"
          onSubmit={submit}
        />
      }
    >
      <Headline label="borrow.use-credit-line.available">
        {formatWithCode({ asset, amount: available(form.last) })}
      </Headline>
      <WhatIfAmount
        form={form}
        label="borrow.use-credit-line.field-placeholder"
        asset={asset}
        decimalDigits={decimalDigits}
        testID="borrow-use"
      />
      <AprSection {...whatIfRates(line, form)} aprTiers={line.apr_tiers} />
    </PageScroll>
  )
}
