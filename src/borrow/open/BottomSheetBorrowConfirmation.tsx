import { useState } from 'react'

import { isRefusal } from '@/core/api/isRefusal'
import { links } from '@/core/constants'
import { confirmationOpenCreditLineSchema } from '@/core/forms/creditLineSchemas'
import { useForm } from '@/core/forms/useForm'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useAppDispatch } from '@/core/state'
import { Trans } from '@/i18n/Trans'
import { useLocale } from '@/i18n/useLocale'
import { borrowCreditLineOpened } from '@/integrations/analytics/taps'
import { UiCheckbox } from '@/ui/choices/UiCheckbox'
import { UiButton } from '@/ui/controls/UiButton'
import { UiLink } from '@/ui/controls/UiLink'
import { UiNotification } from '@/ui/feedback/UiNotification'
import type { ActionOptions } from '@/ui/feedback/useActionRunner'
import { UiRow } from '@/ui/layout/UiRow'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { useSheetTerms } from '@/ui/sheets/useSheetTerms'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'
import { recheckBalances } from '@/wallet/data/finance/recheckBalances'

import { BottomSheetBorrowSuccess } from './BottomSheetBorrowSuccess'
import type { SecuredFinancingInitiation } from '../data/creditLineRecords'
import { useBorrowData } from '../data/useBorrowData'
import { ProposalTerms } from '../parts/proposal/ProposalTerms'
import { SheetButtons } from '../parts/SheetButtons'

const texts = 'borrow.open-credit-line.confirmation'

export interface Offer {
  /** Of the preview that was initiated. */
  operationId: string
  initiation: SecuredFinancingInitiation
}

interface BottomSheetBorrowConfirmationProps {
  offer: Offer
  /** Gives the same collateral at its present price, or null. */
  onRenew: (call: ActionOptions<unknown>) => Promise<Offer | null>
  /** Leads on from the success. */
  onFinish: () => void
  /** Called once the success has closed, also by hand. */
  onClose: () => void
  /** Called once the failure of the confirmation has been shown, which may be after the sheet has gone. */
  onError: (error: unknown, offer: Offer, isOpen: () => boolean) => void
}

/** The terms of the initiated line. */
export function BottomSheetBorrowConfirmation({
  offer: firstOffer,
  onRenew,
  onFinish,
  onClose,
  onError,
}: BottomSheetBorrowConfirmationProps) {
  const { t } = useLocale()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const dispatch = useAppDispatch()
  const { getAssetDataForCollaterals, fetchConfirmBorrow } = useBorrowData()
  const isMounted = useIsMounted()
  // Until the server refuses it.
  const [sent, setSent] = useState(false)
  const { terms: offer, renewing } = useSheetTerms(firstOffer, onRenew, sent)
  const { operationId, initiation } = offer
  const id = initiation.secured_financing_id

  function fail(error: unknown) {
    recheckBalances(dispatch, error)
    setSent(!isRefusal(error))
    onError(error, offer, isMounted)
  }

  async function confirm() {
    setSent(true)
    const answer = await fetchConfirmBorrow({
      requestData: {
        operation_id: operationId,
        idempotency_key: initiation.idempotency_key,
        secured_financing_id: id,
      },
      callbacks: { error: fail },
    })
    if (!answer) return
    recheckBalances(dispatch)
    borrowCreditLineOpened(
      initiation.collateral_value?.amount ?? '0',
      initiation.collateral_value?.asset ?? '',
    )
    showBottomSheet(
      'component',
      { component: <BottomSheetBorrowSuccess borrowId={id} active={answer.active} onFinish={onFinish} /> },
      {
        onClose,
        concludes: {
          isOpen: isMounted,
          title: t(`borrow.open-credit-line.${answer.active ? 'success' : 'review'}.title`),
        },
      },
    )
  }

  const form = useForm({
    initialValues: { agree: false },
    schema: confirmationOpenCreditLineSchema,
    onSubmit: confirm,
  })

  return (
    <BottomSheetInner title={t(`${texts}.title`)}>
      <BottomSheetBlurScrollView>
        <ProposalTerms
          limit={initiation.borrowing_power.value}
          collateralValue={initiation.collateral_value}
          thresholds={initiation.ltv_threshold_percents}
          maxApr={initiation.max_apr}
          collateral={getAssetDataForCollaterals(initiation.collateral)}
          notice={<UiNotification type="info-alt" message={t(`${texts}.info`)} />}
        />
      </BottomSheetBlurScrollView>
      <UiRow offset={8} offsetTop={12}>
        <UiCheckbox
          value={form.values.agree}
          disabled={form.isSubmitting}
          aria-label={t(`${texts}.agree.description`).replace(/<\/?link>/g, '')}
          onPress={(agree) => form.setValue('agree', agree)}
        />
        <UiText style={flex1}>
          <Trans
            t={`${texts}.agree.description`}
            components={{
              link: (words) => (
                <UiLink size={14} openInApp href={links.creditLine.terms}>
                  {words}
                </UiLink>
              ),
            }}
          />
        </UiText>
      </UiRow>
      <SheetButtons>
        <UiButton type="secondary" fullWidth disabled={form.isSubmitting} onPress={hideBottomSheet}>
          {t(`${texts}.buttons.cancel`)}
        </UiButton>
        <UiButton
          fullWidth
          disabled={!form.values.agree || renewing}
          loading={form.isSubmitting}
          onPress={form.submit}
        >
          {t(`${texts}.buttons.confirm`)}
        </UiButton>
      </SheetButtons>
    </BottomSheetInner>
  )
}
