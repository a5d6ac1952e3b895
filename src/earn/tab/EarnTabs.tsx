import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { View } from 'react-native'

import { balanceIsZero } from '@/core/decimal'
import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { getState } from '@/core/state'
import { Pager, type PagerRef } from '@/device/Pager'
import { useLocale } from '@/i18n/useLocale'
import { UiSegmentedControl } from '@/ui/choices/UiSegmentedControl'
import { FailureNotice } from '@/ui/feedback/FailureNotice'
import { FloatingTopBar } from '@/ui/layout/FloatingTopBar'
import { useHeaderOffset } from '@/ui/layout/screenOffsets'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { flex1 } from '@/ui/theme/tokens'

import { EarnFixedList } from './EarnFixedList'
import { EarnFlexibleList } from './EarnFlexibleList'
import { EarnHeader } from './EarnHeader'
import { EarnStakingList } from './EarnStakingList'
import { EarnZeroStateList } from './EarnZeroStateList'
import { useSavingsData } from '../data/savings/useSavingsData'
import { useEarnPositionsReload } from '../data/useEarnPositionsReload'
import { productIndex, useEarnProducts, type EarnProduct } from '../data/useEarnProducts'
import { useWalletReload } from '../data/useWalletReload'
import { SkeletonEarnCards } from '../parts/cards/SkeletonEarnCard'

const lists = { fixed: EarnFixedList, flexible: EarnFlexibleList, staking: EarnStakingList }

interface EarnTabsProps {
  /** The segment that was asked for, and a key that is new with every such request. */
  initialTab: string | undefined
  tabSelectionKey: number
}

/** The content of the earn tab. */
export function EarnTabs({ initialTab, tabSelectionKey }: EarnTabsProps) {
  const { summaryTotalBalanceEq, totals, errors, fetchSummary } = useSavingsData()
  const reloadWallet = useWalletReload()
  const headerOffset = useHeaderOffset()
  const products = useEarnProducts()
  const [selectedIndex, select] = useSelectedIndex(products, initialTab, tabSelectionKey)
  const [refreshing, setRefreshing] = useState(false)
  const saves =
    summaryTotalBalanceEq === null || !balanceIsZero(totals.balance) || !balanceIsZero(totals.interest)
  usePollWhileFocused(() => Promise.all([fetchSummary(), reloadWallet()]))
  usePositionsOfTotal()

  if (summaryTotalBalanceEq === undefined && !refreshing) {
    if (errors.summary) return <FailureNotice onRetry={() => fetchSummary()} />
    return (
      <UiScreenContainer.ContentRow column offsetTop={headerOffset + 16} offsetLeft={8} offsetRight={8}>
        <SkeletonEarnCards />
      </UiScreenContainer.ContentRow>
    )
  }
  if (!saves && !products.includes('staking')) return <EarnZeroStateList onRefresh={setRefreshing} />
  return <Segments products={products} selectedIndex={selectedIndex} onSelect={select} withTotals={saves} />
}

/** Whatever asks for the total again, the positions that it sums up are asked for with it. */
function usePositionsOfTotal() {
  const { summaryRequestId } = useSavingsData()
  const reload = useEffectEvent(useEarnPositionsReload())
  const firstRequestId = useRef<string>(undefined)

  useEffect(() => {
    // As they appear, the lists load themselves.
    firstRequestId.current ??= getState().savingsStore.summaryRequestId
    if (summaryRequestId !== firstRequestId.current) void reload()
  }, [summaryRequestId])
}

function useSelectedIndex(products: readonly EarnProduct[], initialTab: string | undefined, key: number) {
  const [index, setIndex] = useState(() => productIndex(products, initialTab))
  const occasion = `${key} of ${products.length}`
  const [handled, setHandled] = useState(occasion)
  if (occasion !== handled) {
    setHandled(occasion)
    if (initialTab || index >= products.length) setIndex(productIndex(products, initialTab))
  }
  return [index, setIndex] as const
}

interface SegmentsProps {
  products: readonly EarnProduct[]
  selectedIndex: number
  onSelect: (index: number) => void
  withTotals: boolean
}

function Segments({ products, selectedIndex, onSelect, withTotals }: SegmentsProps) {
  const { t } = useLocale()
  const pager = useRef<PagerRef>(null)
  useEffect(() => {
    pager.current?.setPage(selectedIndex)
  }, [selectedIndex])

  const pages = (
    <Pager key={products.length} ref={pager} initialPage={selectedIndex} onPage={onSelect} style={flex1}>
      {products.map((product, index) => {
        const List = lists[product]
        const inView = index === selectedIndex
        return (
          <View key={product} collapsable={false} aria-hidden={!inView} style={flex1}>
            <List listHeader={withTotals ? <EarnHeader /> : null} inView={inView} />
          </View>
        )
      })}
    </Pager>
  )

  return (
    <FloatingTopBar over={pages}>
      <UiScreenContainer.ContentRow column offsetLeft={8} offsetRight={8}>
        <UiSegmentedControl
          items={products.map((product) => t(`earn.tabs.${product}`))}
          selectedIndex={selectedIndex}
          onChange={onSelect}
        />
      </UiScreenContainer.ContentRow>
    </FloatingTopBar>
  )
}
