import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { useAppSelector } from '@/core/state'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { ToggleBalanceVisibility } from '@/ui/display/ToggleBalanceVisibility'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { formatAmount } from '@/ui/format/formatAmount'
import { Page } from '@/ui/layout/Page'
import { totalTextSize } from '@/ui/text/totalTextSize'
import { UiText } from '@/ui/text/UiText'
import { tabularFigures } from '@/ui/theme/tokens'

import { CardActionBar } from './CardActionBar'
import { CardCarousel } from './CardCarousel'
import { LatestTransactions } from './LatestTransactions'
import { selectAreCardsLoading, selectSelectedCardDetails } from '../data/cardSelectors'

export function CardsBody() {
  const loading = useAppSelector(
    (state) =>
      !selectSelectedCardDetails(state) &&
      (selectAreCardsLoading(state) || state.cardStore.loadingState.cardDetails),
  )

  return (
    <Page style={styles.page}>
      <Balance loading={loading} />
      <CardCarousel isLoading={loading} />
      <View style={styles.actions}>
        <UiSkeleton loading={loading} height={44} borderRadius={22}>
          <CardActionBar />
        </UiSkeleton>
      </View>
      <LatestTransactions />
    </Page>
  )
}

function Balance({ loading }: { loading: boolean }) {
  const { width, fontScale } = useWindowDimensions()
  const balance = useAppSelector((state) => selectSelectedCardDetails(state)?.balance)
  const amount = balance ? formatAmount(balance.amount, balance.asset) : ''

  return (
    <View style={styles.balance}>
      <UiSkeleton loading={loading} width={173} height={16}>
        <View style={styles.caption}>
          <UiText tx="card.balance.title" size={12} lineHeight={14} color="textGray" uppercase />
          <ToggleBalanceVisibility />
        </View>
      </UiSkeleton>
      <View style={styles.amount}>
        <UiSkeleton loading={loading} width={200} height={39}>
          <BalanceAmountText
            size={totalTextSize(amount, width - 32, fontScale)}
            font="medium"
            style={tabularFigures}
          >
            {amount}
          </BalanceAmountText>
        </UiSkeleton>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { paddingTop: 40, paddingHorizontal: 8, gap: 0 },
  balance: { alignItems: 'center', gap: 12, paddingBottom: 32 },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  amount: { minHeight: 39, justifyContent: 'center' },
  actions: { paddingTop: 24, paddingBottom: 32, paddingHorizontal: 8 },
})
