import { useState } from 'react'

import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useLocale } from '@/i18n/useLocale'
import { UiCheckbox } from '@/ui/choices/UiCheckbox'
import { UiButton } from '@/ui/controls/UiButton'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import type { ActionOptions } from '@/ui/feedback/useActionRunner'
import { formatAmount } from '@/ui/format/formatAmount'
import { formatMaturityDate } from '@/ui/format/formatDate'
import { EqualShares } from '@/ui/layout/EqualShares'
import { UiRow } from '@/ui/layout/UiRow'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { useSheetTerms } from '@/ui/sheets/useSheetTerms'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'

import { SavingsTerms } from './SavingsTerms'
import type { FixedDepositPreview } from '../data/savings/savingsRecords'
import { AutoRenewal } from '../parts/AutoRenewal'
import { Beside } from '../parts/Beside'
import { EarnAprPeriodInfo } from '../parts/explanations'
import { AssetValue } from '../parts/forms/AssetNames'

interface BottomSheetFixedDepositConfirmationProps {
  assetCode: string
  depositAmount: string
  previewData: FixedDepositPreview
  /** Gives a new preview, or null. */
  onRenew: (call: ActionOptions<unknown>) => Promise<FixedDepositPreview | null>
  /** The sheet is busy until it has ended. Gives whether the server has answered. */
  onSubmit: (autoRenew: boolean, terms: FixedDepositPreview, isOpen: () => boolean) => Promise<boolean>
}

/** Shows the terms as the server has previewed them, and asks for the user's consent. */
export function BottomSheetFixedDepositConfirmation({
  assetCode,
  depositAmount,
  previewData,
  onRenew,
  onSubmit,
}: BottomSheetFixedDepositConfirmationProps) {
  const { t, locale } = useLocale()
  const { hideBottomSheet } = useBottomSheet()
  const [autoRenew, setAutoRenew] = useState(true)
  const [agreed, setAgreed] = useState(false)
  const [submitting, setSubmitting] = useState(false)
  // While the deposit may exist, only the very same request can be sent again: with another choice it is refused.
  const [unanswered, setUnanswered] = useState(false)
  const { terms, renewing } = useSheetTerms(previewData, onRenew, submitting || unanswered)
  const isOpen = useIsMounted()

  const create = async () => {
    setSubmitting(true)
    setUnanswered(!(await onSubmit(autoRenew, terms, isOpen)))
    setSubmitting(false)
  }

  return (
    <BottomSheetInner title={t('earn.deposit.confirmation.title')}>
      <BottomSheetBlurScrollView>
        <UiRow column offset={16}>
          <DetailLines color="inputsBorder">
            <DetailLine label="earn.account-type.fixed">
              <AssetValue asset={assetCode} iconSize={16} />
            </DetailLine>
            <DetailLine label="earn.deposit.confirmation.deposit-amount">
              {formatAmount(depositAmount, assetCode)}
            </DetailLine>
            <DetailLine label="earn.deposit.confirmation.annual-interest">
              <Beside>
                <UiText font="medium">{`${terms.apr}% ${t('earn.deposit.confirmation.apr')}`}</UiText>
                <EarnAprPeriodInfo />
              </Beside>
            </DetailLine>
            <DetailLine label="earn.deposit.confirmation.period">
              {t(`earn.period.${terms.period}`)}
            </DetailLine>
            <DetailLine label="earn.deposit.confirmation.maturity-date">
              {formatMaturityDate(terms.maturity_date, locale)}
            </DetailLine>
          </DetailLines>
          <AutoRenewal
            title="earn.deposit.confirmation.auto-renewal.title"
            description="earn.deposit.confirmation.auto-renewal.description"
            background="card"
            value={autoRenew}
            onValueChange={setAutoRenew}
            disabled={submitting || unanswered}
          />
        </UiRow>
        <UiRow offset={8} offsetTop={24} offsetBottom={24}>
          <UiCheckbox
            aria-label={t('earn.deposit.confirmation.fixed-terms').replace(/<\/?link>/g, '')}
            value={agreed}
            onPress={setAgreed}
            disabled={submitting}
          />
          <SavingsTerms sentence="earn.deposit.confirmation.fixed-terms" style={flex1} />
        </UiRow>
      </BottomSheetBlurScrollView>
      <UiRow column offsetTop={16}>
        <EqualShares gap={14}>
          <UiButton type="secondary" fullWidth disabled={submitting} onPress={hideBottomSheet}>
            earn.deposit.confirmation.buttons.cancel
          </UiButton>
          <UiButton fullWidth disabled={!agreed || renewing} loading={submitting} onPress={create}>
            earn.deposit.confirmation.buttons.create
          </UiButton>
        </EqualShares>
      </UiRow>
    </BottomSheetInner>
  )
}
