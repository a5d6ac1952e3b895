import { useLocalSearchParams } from 'expo-router'
import { useRef, useState } from 'react'

import { FormTfa } from '@/auth/parts/FormTfa'
import { isRefusal } from '@/core/api/isRefusal'
import { uncovered } from '@/core/cover'
import { getError } from '@/core/errors'
import { routeText } from '@/core/links/routeText'
import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { navigateToBack } from '@/shell/navigation'
import { totpConfirmWithdrawalRequest } from '@/wallet/data/finance/financeActions'
import { recheckBalances } from '@/wallet/data/finance/recheckBalances'

import { FormEmailConfirmation } from './FormEmailConfirmation'
import { REQUEST_EXPIRED } from './refusals'
import { useWithdrawalAccepted } from './useWithdrawalAccepted'
import { wasAccepted } from './wasAccepted'
import { CodeStep } from '../parts/CodeStep'
import { TransferScreen } from '../parts/TransferScreen'

type Step = 'authenticator' | 'email' | 'none'

/** Collects the codes that the server wants for a withdrawal, one after the other. */
export function WithdrawalConfirmationScreen() {
  const dispatch = useAppDispatch()
  const { t } = useLocale()
  const { accepted } = useWithdrawalAccepted()
  const parameters = useLocalSearchParams()
  const paymentId = routeText(parameters.payment_id) ?? ''
  const asksMailed = parameters.email_confirmation_required === 'true'
  const [step, setStep] = useState<Step>(() => {
    if (parameters.tfa_require === 'true') return 'authenticator'
    return asksMailed ? 'email' : 'none'
  })

  const isUnanswered = useRef(false)

  async function sendToken(token: string) {
    try {
      return await dispatch(totpConfirmWithdrawalRequest({ payment_id: paymentId, token })).unwrap()
    } catch (error) {
      const isAccepted = await wasAccepted(dispatch, paymentId, error)
      // Refused the second time, the code was taken the first time: the mailed one is what the server waits for.
      const isTaken = isUnanswered.current && getError(error).is(REQUEST_EXPIRED) && asksMailed
      isUnanswered.current = !isRefusal(error)
      if (!isAccepted && !isTaken) {
        recheckBalances(dispatch, error)
        throw error
      }
      return { payment_confirmed: isAccepted, email_confirmation_required: !isAccepted }
    }
  }

  return (
    <TransferScreen testID="withdraw-confirmation-screen">
      <CodeStep>
        {step === 'authenticator' && (
          <FormTfa
            title={t('tfa-confirmation.title')}
            description={t('tfa-confirmation.description')}
            recovery={false}
            dispatchAction={sendToken}
            success={(answer) => {
              if (answer.payment_confirmed) accepted()
              // Behind the lock the next field would bring the keyboard up.
              else void uncovered().then(() => setStep(answer.email_confirmation_required ? 'email' : 'none'))
            }}
          />
        )}
        {step === 'email' && (
          <FormEmailConfirmation
            paymentId={paymentId}
            onSuccess={accepted}
            onErrorClick={(error) => getError(error).is(REQUEST_EXPIRED) && navigateToBack()}
          />
        )}
      </CodeStep>
    </TransferScreen>
  )
}
