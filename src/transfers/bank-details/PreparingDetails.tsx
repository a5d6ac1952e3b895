import { useState } from 'react'

import { withFiatErrorParams } from '@/core/errors'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { walletDepositSepaDetailsScreenView } from '@/integrations/analytics/taps'
import { navigateToBack } from '@/shell/navigation'
import { Loading } from '@/ui/controls/Loading'
import { FailureNotice } from '@/ui/feedback/FailureNotice'
import { useError } from '@/ui/feedback/useError'
import { type FiatPaymentType } from '@/wallet/data/assets/gateway'
import { getBankDetails } from '@/wallet/data/finance/financeActions'
import { type BankDetails } from '@/wallet/data/finance/FinanceAPI'

import { Waiting } from '../fiat-verification/Waiting'
import { usePollUntilDecided } from '../parts/usePollUntilDecided'

interface PreparingDetailsProps {
  paymentType: FiatPaymentType
  currencyCode: string
  ticker: string | undefined
  amount: string
  onReady: (details: BankDetails) => void
  /** The account cannot be set up. */
  onError: () => void
  onRetry: () => void
}

/** Asks for the bank details until they are there: the first time, the account has to be set up. */
export function PreparingDetails({
  paymentType,
  currencyCode,
  ticker = '',
  amount,
  onReady,
  onError,
  onRetry,
}: PreparingDetailsProps) {
  const dispatch = useAppDispatch()
  const { t } = useLocale()
  const { errorAlert } = useError()
  const whenInFront = useWhenInFront()
  const [isBeingSetUp, setIsBeingSetUp] = useState(false)
  const [failed, setFailed] = useState(false)

  usePollUntilDecided({
    ask: () =>
      dispatch(
        getBankDetails({ method: paymentType, type: 'deposit', currency: currencyCode, amount }),
      ).unwrap(),
    onAnswer: (details) => {
      setFailed(false)
      if (details.status === 'error') {
        onError()
      } else if (details.status === 'active') {
        onReady(details)
        if (paymentType === 'sepa') walletDepositSepaDetailsScreenView()
      } else {
        setIsBeingSetUp(true)
        return 'again'
      }
      return 'decided'
    },
    onError: (error) => {
      // The alert leads back, but it does not show where another one has said the same.
      setFailed(true)
      errorAlert(withFiatErrorParams(error, paymentType), () => whenInFront(navigateToBack))
      return 'decided'
    },
  })

  if (failed) return <FailureNotice onRetry={onRetry} />
  if (!isBeingSetUp) return <Loading loaderSize={32} />

  const words = {
    currency: ticker,
    paymentType: t(`payment-names.${paymentType}`),
    accountType: paymentType === 'sepa' ? ' (IBAN)' : '',
  }
  return (
    <Waiting
      title={t('deposit-screen.fiat-verification.info-details.title', words)}
      paragraphs={t('deposit-screen.fiat-verification.info-details.text', words)}
    />
  )
}
