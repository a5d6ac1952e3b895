import { useLocalSearchParams } from 'expo-router'

import { routeId } from '@/core/links/routeText'

import { CreditLineHistoryList } from './CreditLineHistoryList'
import { BorrowPage } from '../parts/page/BorrowPage'

export function CreditLineHistoryPage() {
  const id = routeId(useLocalSearchParams().id)
  return (
    <BorrowPage testID="borrow-history-screen" title="borrow.credit-line-history.title">
      {id && <CreditLineHistoryList key={id} creditLineId={id} />}
    </BorrowPage>
  )
}
