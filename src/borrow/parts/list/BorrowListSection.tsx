import { type ReactElement, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import type { Paged } from '@/core/hooks/useInfiniteScroll'
import { SnapList } from '@/device/SnapList'
import { useLocale } from '@/i18n/useLocale'
import { navigateToCreditLineHowItWork, navigateToHistoryCreditLine } from '@/shell/navigation'
import { useTabBarBottomInset } from '@/shell/tabs/tabBarMeasures'
import { useSetTabsHeaderOptions } from '@/shell/tabs/TabsHeaderProvider'
import { LabelGroup } from '@/ui/controls/LabelGroup'
import { Preloader } from '@/ui/controls/Preloader'
import { UiButton } from '@/ui/controls/UiButton'
import { Icon } from '@/ui/icons/Icon'
import { UI_SCREEN_CONTENT_MAX_WIDTH } from '@/ui/layout/contentWidth'
import { UiRow } from '@/ui/layout/UiRow'
import { PagedList } from '@/ui/lists/PagedList'
import { flex1 } from '@/ui/theme/tokens'

import { BorrowCard, type BorrowCardProps } from './BorrowCard'
import { BorrowCardsSkeleton } from './BorrowCardsSkeleton'
import { BorrowZeroState } from './BorrowZeroState'
import { useCreditLines } from './useCreditLines'
import type { SecuredFinancing } from '../../data/creditLineRecords'
import { ButtonOpenCreditLine } from '../entry/ButtonOpenCreditLine'

interface BorrowListSectionProps {
  /** Several cards stand side by side. */
  horizontal?: boolean
  /** Part of another page, which does the scrolling and has the header. */
  embedded?: boolean
  horizontalGap?: number
  /** How much of the next card shows. */
  horizontalPeek?: number
  /** In place of the slides about credit lines. */
  zeroState?: ReactElement
  onEmptyChange?: (isEmpty: boolean) => void
  backgroundCards?: BorrowCardProps['backgroundColor']
}

export function BorrowListSection({
  horizontal = false,
  embedded = false,
  horizontalGap = 12,
  horizontalPeek = 24,
  zeroState,
  onEmptyChange,
  backgroundCards,
}: BorrowListSectionProps) {
  const { lines, isEmpty, hasArchive } = useCreditLines()
  const { isReady, items } = lines

  const tell = useEffectEvent(() => onEmptyChange?.(items.length === 0))
  useLayoutEffect(() => {
    if (isReady) tell()
  }, [isReady, items.length])

  const empty = zeroState ?? <BorrowZeroState hideButtons={hasArchive} />
  const card = (line: SecuredFinancing) => (
    <BorrowCard key={line.id} data={line} backgroundColor={backgroundCards} />
  )

  if (horizontal && items.length > 1)
    return <CardStrip lines={lines} card={card} gap={horizontalGap} peek={horizontalPeek} />
  if (!embedded) return <CardPage lines={lines} card={card} empty={empty} hasArchive={hasArchive} />
  if (isEmpty) return empty
  return (
    <UiRow column offset={12} offsetLeft={horizontalGap} offsetRight={horizontalGap}>
      {isReady ? items.map(card) : <BorrowCardsSkeleton count={horizontal ? 1 : 3} />}
    </UiRow>
  )
}

interface CardsProps {
  lines: Paged<SecuredFinancing>
  card: (line: SecuredFinancing) => ReactElement
}

function CardStrip({ lines, card, gap, peek }: CardsProps & { gap: number; peek: number }) {
  const window = useWindowDimensions()
  const width = Math.min(window.width, UI_SCREEN_CONTENT_MAX_WIDTH ?? window.width) - 2 * gap - peek
  return (
    <SnapList
      data={lines.items}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <View style={{ width }}>{card(item)}</View>}
      offsets={lines.items.map((_, index) => index * (width + gap))}
      contentContainerStyle={{ gap, paddingHorizontal: gap }}
      onEndReached={() => void lines.fetchMoreData()}
      onEndReachedThreshold={1}
      ListFooterComponent={lines.isLoadingMoreData ? <Preloader /> : undefined}
      ListFooterComponentStyle={styles.stripEnd}
    />
  )
}

function CardPage({
  lines,
  card,
  empty,
  hasArchive,
}: CardsProps & { empty: ReactElement; hasArchive: boolean }) {
  const { t } = useLocale()
  const { height } = useWindowDimensions()
  const paddingBottom = useTabBarBottomInset()
  const setHeaderOptions = useSetTabsHeaderOptions()
  // Only a pull shows the spinner: all other refreshes go unseen.
  const [pulled, setPulled] = useState(false)

  const hasCards = lines.items.length > 0
  const title = hasCards ? t('borrow.credit-lines.title') : undefined
  const showTitle = useEffectEvent(() => setHeaderOptions({ title }))
  useEffect(() => {
    if (title) showTitle()
  }, [title])

  const pull = () => {
    setPulled(true)
    void lines.refreshData().finally(() => setPulled(false))
  }

  return (
    <PagedList
      list={{ ...lines, isRefreshing: pulled }}
      onRefresh={pull}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <View style={styles.card}>{card(item)}</View>}
      ListHeaderComponent={lines.isReady && (hasCards || hasArchive) ? <Actions /> : undefined}
      skeleton={
        <View style={styles.skeleton}>
          <BorrowCardsSkeleton count={3} />
        </View>
      }
      empty={<View style={{ paddingTop: height / 7 }}>{empty}</View>}
      contentContainerStyle={{ paddingHorizontal: 8, paddingBottom }}
    />
  )
}

function Actions() {
  const { t } = useLocale()
  return (
    <LabelGroup>
      <View style={styles.actions}>
        <View style={flex1}>
          <ButtonOpenCreditLine type="secondary" fullWidth />
        </View>
        <UiButton
          type="secondary"
          haptic
          leftIcon={<Icon name="history" size={20} />}
          onPress={() => navigateToHistoryCreditLine()}
        >
          borrow.credit-lines.buttons.history
        </UiButton>
        <UiButton
          type="secondary"
          circle
          haptic
          aria-label={t('borrow.buttons.how-it-works')}
          onPress={() => navigateToCreditLineHowItWork()}
        >
          <Icon name="info" size={20} />
        </UiButton>
      </View>
    </LabelGroup>
  )
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: 8, paddingTop: 16, paddingBottom: 4, paddingHorizontal: 8 },
  card: { paddingTop: 12 },
  skeleton: { paddingTop: 16 },
  stripEnd: { justifyContent: 'center' },
})
