import { useLocalSearchParams } from 'expo-router'
import { useEffect, useEffectEvent, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { getError } from '@/core/errors'
import { routeText } from '@/core/links/routeText'
import { useLocale } from '@/i18n/useLocale'
import { Loading } from '@/ui/controls/Loading'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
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
  const run = useActionRunner()
  const [answer, setAnswer] = useState<{ payment: PaymentRecord } | { failure: string | null }>()

  const load = useEffectEvent(() => {
    const fail = (error: unknown) => setAnswer({ failure: getError(error).get('message') })
    void run(fetchPaymentDetails(paymentId), fail).then((payment) => payment && setAnswer({ payment }))
  })
  useEffect(() => load(), [])

  if (!answer) return <Loading />
  if ('failure' in answer) return <RecordNotice message={answer.failure ?? t('errors.unknown')} />
  return <PaymentDetails payment={answer.payment} />
}
