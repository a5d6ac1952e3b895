import { useLocalSearchParams } from 'expo-router'
import { useEffect, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { getError } from '@/core/errors'
import { routeText } from '@/core/links/routeText'
import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { Loading } from '@/ui/controls/Loading'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'

import { PaymentDetails } from './PaymentDetails'
import { RecordNotice } from './RecordDetails'
import { fetchPaymentDetails } from '../data/finance/financeActions'
import type { PaymentRecord } from '../data/finance/FinanceAPI'

export function PaymentDetailsScreen() {
  const { t } = useLocale()
  const paymentId = routeText(useLocalSearchParams().paymentId)
  const [visit, setVisit] = useState(0)
  useMaintenanceEnd(() => setVisit(visit + 1))

  return (
    <UiScreenContainer testID="wallet-payment-details-screen">
      {paymentId ? (
        <LoadedPayment key={`${visit}-${paymentId}`} paymentId={paymentId} />
      ) : (
        <RecordNotice message={t('errors.unknown')} />
      )}
    </UiScreenContainer>
  )
}

function LoadedPayment({ paymentId }: { paymentId: string }) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const [answer, setAnswer] = useState<{ payment: PaymentRecord } | { failure: string | null }>()

  useEffect(() => {
    dispatch(fetchPaymentDetails(paymentId))
      .unwrap()
      .then((payment) => setAnswer({ payment }))
      .catch((error: unknown) => setAnswer({ failure: getError(error).get('message') }))
  }, [dispatch, paymentId])

  if (!answer) return <Loading />
  if ('failure' in answer) return <RecordNotice message={answer.failure ?? t('errors.unknown')} />
  return <PaymentDetails payment={answer.payment} />
}
