import { walletHistoryTransactionTap } from '@/integrations/analytics/taps'
import { navigateToWalletHistoryTransactionDetails } from '@/shell/navigation'

import type { WalletTransaction } from '../data/balances/WalletsAPI'

export function openTransaction(transaction: WalletTransaction) {
  navigateToWalletHistoryTransactionDetails(transaction)
  walletHistoryTransactionTap()
}
