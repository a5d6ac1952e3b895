import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'

import { useAppSelector } from '@/core/state'
import { navigateToCardTransactions } from '@/shell/navigation'
import { UiLink } from '@/ui/controls/UiLink'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { UiText } from '@/ui/text/UiText'
import { borderRadiusCard, flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { selectAreCardsLoading } from '../data/cardSelectors'
import { LATEST_TRANSACTIONS } from '../data/cardTerms'
import { CardTransactionsListItem } from '../transactions/CardTransactionsListItem'

export function LatestTransactions() {
  const { colors } = useTheme()
  const held = useAppSelector(({ cardStore: { selectedCardId, transactions } }) =>
    selectedCardId === null ? undefined : transactions[selectedCardId],
  )
  // The history's first page holds more of them.
  const transactions = held?.slice(0, LATEST_TRANSACTIONS) ?? []
  const requesting = useAppSelector(
    (state) => selectAreCardsLoading(state) || state.cardStore.loadingState.transactions,
  )
  const loading = requesting && transactions.length === 0

  return (
    <View>
      <View style={styles.heading}>
        <UiSkeleton loading={loading} width={200} height={20}>
          <UiText
            tx="card.transactions-section.title"
            role="heading"
            color="textGray"
            uppercase
            style={flex1}
          />
          <UiLink size={14} onPress={() => navigateToCardTransactions()}>
            card.transactions-section.view-all
          </UiLink>
        </UiSkeleton>
      </View>
      <UiSkeleton loading={loading} height={484} borderRadius={16} />
      {transactions.length === 0 ? (
        <UiText
          tx="card.transactions-section.empty-list"
          size={16}
          color="textGray"
          center
          style={styles.empty}
        />
      ) : (
        <View style={[borderRadiusCard.styles, { backgroundColor: colors.background }]}>
          {transactions.map((transaction, index) => (
            <Fragment key={transaction.transaction_id}>
              {index > 0 && <ListSeparatorComponent color="card" inset={12} />}
              <CardTransactionsListItem transaction={transaction} inset={12} />
            </Fragment>
          ))}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8, paddingBottom: 12 },
  empty: { paddingTop: 28, paddingBottom: 40 },
})
