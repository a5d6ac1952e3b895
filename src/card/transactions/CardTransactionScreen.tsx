/*
 * Shows the transaction named in the route. The id is read from the parameters, its details are
 * loaded, and the outcome becomes a loading view, an error page or the details.
 */
import { useLocalSearchParams } from 'expo-router'

import { routeText } from '@/core/links/routeText'
import { useLocale } from '@/i18n/useLocale'
import { Loading } from '@/ui/controls/Loading'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { Page } from '@/ui/layout/Page'

import { TransactionDetailsContent } from './TransactionDetailsContent'
import { fetchTransactionDetails } from '../data/cardActions'
import { useLoaded } from '../parts/useLoaded'

export function CardTransactionScreen() {
  const { t } = useLocale()
  const id = routeText(useLocalSearchParams().transactionId)
  // Without an id the error page appears and no request is made. The key gives another id a fresh
  // load, so the previous transaction is not shown under it.
  return id ? <Transaction key={id} id={id} /> : <Failure message={t('errors.unknown')} />
}

function Transaction({ id }: { id: string }) {
  const loaded = useLoaded(fetchTransactionDetails({ transaction_id: id }))

  if (loaded.view === 'loading') return <Loading />
  if (loaded.view === 'failed') return <Failure message={loaded.message} />
  return <TransactionDetailsContent transaction={loaded.value} />
}

function Failure({ message }: { message: string }) {
  return (
    <Page>
      <UiNotification type="error" message={message} />
    </Page>
  )
}
