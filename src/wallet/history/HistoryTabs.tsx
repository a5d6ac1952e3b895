import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { Pager, type PagerRef } from '@/device/Pager'
import { useLocale } from '@/i18n/useLocale'
import { walletHistoryTabTap } from '@/integrations/analytics/taps'
import { UiSegmentedControl } from '@/ui/choices/UiSegmentedControl'
import { FloatingTopBar } from '@/ui/layout/FloatingTopBar'
import { flex1 } from '@/ui/theme/tokens'

import { PaymentsList, TransactionsList } from './historyLists'

/** Transactions and transfers side by side; both load at once. */
export function HistoryTabs({ initialTab = 0, currency }: { initialTab?: number; currency?: string }) {
  const { t } = useLocale()
  const pager = useRef<PagerRef>(null)
  const [tab, setTab] = useState(initialTab)

  function select(index: number) {
    setTab(index)
    pager.current?.setPage(index)
    walletHistoryTabTap()
  }

  const pages = (
    <Pager ref={pager} initialPage={initialTab} onPage={setTab} style={flex1}>
      <View key="transactions" collapsable={false} style={flex1}>
        <TransactionsList currency={currency} active={tab === 0} />
      </View>
      <View key="transfers" collapsable={false} style={flex1}>
        <PaymentsList currency={currency} active={tab === 1} />
      </View>
    </Pager>
  )

  return (
    <FloatingTopBar over={pages}>
      <View style={styles.bar}>
        <UiSegmentedControl
          items={[t('wallet-history-screen.transactions.title'), t('wallet-history-screen.payments.title')]}
          selectedIndex={tab}
          onChange={select}
        />
      </View>
    </FloatingTopBar>
  )
}

const styles = StyleSheet.create({ bar: { paddingTop: 4, paddingBottom: 24, paddingHorizontal: 16 } })
