import { View } from 'react-native'

import { FailureNotice } from '@/ui/feedback/FailureNotice'

import { unknownBalances } from './homeTotalBalances'
import { TotalBalanceCard } from './TotalBalanceCard'
import { refreshHomeTotal } from '../data/homeTotalRefresh'

/** The total could not be loaded, which says nothing of what the user owns. */
export function TotalBalanceUnknown() {
  return (
    <View>
      <TotalBalanceCard balances={unknownBalances} />
      <FailureNotice onRetry={refreshHomeTotal} />
    </View>
  )
}
