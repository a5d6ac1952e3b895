import { useLocalSearchParams } from 'expo-router'
import { useState } from 'react'

import { routeText } from '@/core/links/routeText'
import { useLocale } from '@/i18n/useLocale'
import { ScreenHeader } from '@/shell/stack/ScreenHeader'
import { ShareButton } from '@/ui/display/ShareButton'
import { useError } from '@/ui/feedback/useError'
import { useShare } from '@/ui/feedback/useShare'
import { isFiatPaymentType, type FiatPaymentType } from '@/wallet/data/assets/gateway'
import { useCurrency } from '@/wallet/data/assets/useCurrency'
import { type BankDetails } from '@/wallet/data/finance/FinanceAPI'

import { DepositFiatDetails } from './DepositFiatDetails'
import { detailFields } from './detailFields'
import { PreparingDetails } from './PreparingDetails'
import { type FiatVerificationState } from '../data/fiatRegistration'
import { fiatDepositGateway } from '../data/gateways'
import { FiatVerification } from '../fiat-verification/FiatVerification'
import { WalletFiatError } from '../fiat-verification/WalletFiatError'
import { TransferScreen } from '../parts/TransferScreen'
import { useIdentityCheck } from '../parts/useIdentityCheck'

/** The user's own account details, into which a bank transfer is a deposit. */
export function DepositDetailsScreen() {
  const parameters = useLocalSearchParams()
  const currencyCode = routeText(parameters.currencyCode)?.toLowerCase() ?? ''
  const { currency } = useCurrency(currencyCode)
  const askedType = routeText(parameters.paymentType)
  const paymentType = isFiatPaymentType(askedType)
    ? askedType
    : (fiatDepositGateway(currency)?.type ?? 'sepa')

  return (
    <TransferScreen testID="deposit-details-screen">
      <Steps
        key={`${paymentType}/${currencyCode}`}
        paymentType={paymentType}
        currencyCode={currencyCode}
        ticker={currency?.ticker}
        amount={routeText(parameters.amount) ?? ''}
        isRegistered={![parameters.review, parameters.reject, parameters.error].includes('true')}
      />
    </TransferScreen>
  )
}

interface StepsProps {
  paymentType: FiatPaymentType
  currencyCode: string
  /** None while the asset is not known. */
  ticker: string | undefined
  amount: string
  /** As the screen before has found it. Anything else is asked again, for its reason. */
  isRegistered: boolean
}

function Steps({ paymentType, currencyCode, ticker, amount, isRegistered }: StepsProps) {
  const { t } = useLocale()
  const { errorAlert } = useError()
  const { shareAddressDetails } = useShare()
  const isVerified = useIdentityCheck({ onFailed: errorAlert })
  const [state, setState] = useState<FiatVerificationState>(isRegistered ? 'active' : 'review')
  const [details, setDetails] = useState<BankDetails>()
  const [attempt, setAttempt] = useState(0)

  function step() {
    if (state === 'review') return <FiatVerification paymentType={paymentType} onDecided={setState} />
    if (state !== 'active') return <WalletFiatError kind={state} />
    if (details) return <DepositFiatDetails paymentType={paymentType} details={details} />
    return (
      <PreparingDetails
        key={attempt}
        paymentType={paymentType}
        currencyCode={currencyCode}
        ticker={ticker}
        amount={amount}
        onReady={setDetails}
        onRetry={() => setAttempt(attempt + 1)}
        onError={() => setState('error')}
      />
    )
  }

  const share =
    details && ticker
      ? () => shareAddressDetails(details, ticker, paymentType, detailFields[paymentType])
      : undefined

  return (
    <>
      <ScreenHeader
        title="deposit-screen.header.fiat-details"
        titleOptions={{
          currency: paymentType === 'swift' ? (ticker ?? '') : t(`payment-names.${paymentType}`),
        }}
        rightContainer={share && <ShareButton onPress={share} />}
      />
      {isVerified && step()}
    </>
  )
}
