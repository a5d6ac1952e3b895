import { useRef } from 'react'

import { withFiatErrorParams } from '@/core/errors'
import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { useError } from '@/ui/feedback/useError'
import { type FiatPaymentType } from '@/wallet/data/assets/gateway'

import { Waiting } from './Waiting'
import { fetchRegistration, type FiatVerificationState } from '../data/fiatRegistration'
import { usePollUntilDecided } from '../parts/usePollUntilDecided'

export interface FiatVerificationProps {
  paymentType: FiatPaymentType
  onDecided: (state: FiatVerificationState) => void
  title?: string
  description?: string
}

/** Waits while the payment partner registers the user. A failed request is shown, and the wait goes on. */
export function FiatVerification({ paymentType, onDecided, title, description }: FiatVerificationProps) {
  const dispatch = useAppDispatch()
  const { t } = useLocale()
  const { errorAlert } = useError()
  // Failures in a row are told once: an alert every second would keep the user from the back button.
  const isFailing = useRef(false)

  usePollUntilDecided({
    ask: () => fetchRegistration(dispatch),
    onAnswer: (state) => {
      isFailing.current = false
      if (state === undefined || state === 'review') return 'again'
      onDecided(state)
      return 'decided'
    },
    onError: (error) => {
      if (!isFailing.current) errorAlert(withFiatErrorParams(error, paymentType))
      isFailing.current = true
      return 'again'
    },
  })

  return <Waiting title={title} paragraphs={[description ?? t('deposit-screen.fiat-verification.info')]} />
}
