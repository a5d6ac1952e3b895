/*
 * Sets up the tab navigator with one shared header over the pages and the floating bar at the
 * bottom. The navigator's state says which tab is open, and both the header and the bar take it
 * from there through openTab. The two providers stand outside Tabs, so that the header and the
 * pages share the same scroll and header state.
 */
import { Tabs } from 'expo-router/js-tabs'

import { useBorrowTabVisibility, useEarnTabVisibility } from '@/session/tabVisibility'
import { ScrollEdgeProvider } from '@/ui/scroll/scrollEdge'
import { useTheme } from '@/ui/theme/useTheme'

import { FloatingTabBar } from './FloatingTabBar'
import { tabs, type TabItem } from './tabs'
import { TabsHeader } from './TabsHeader'
import { TabsHeaderProvider } from './TabsHeaderProvider'

/**
 * Hides earn and borrow from the bar only: TabLayout still declares a screen for every tab, so
 * their routes stay in the navigator.
 */
function useVisibleTabs(): TabItem[] {
  const earn = useEarnTabVisibility().shouldShowTab
  const borrow = useBorrowTabVisibility().shouldShowTab
  return tabs.filter(({ name }) => (name === 'earn' ? earn : name === 'borrow' ? borrow : true))
}

/** By the navigator's own state: the path is another one as soon as a page opens over the tabs. */
function openTab({ routes, index }: { routes: { name: string }[]; index: number }): TabItem | undefined {
  return tabs.find(({ name }) => name === routes[index]?.name)
}

export function TabLayout() {
  const { colors } = useTheme()
  const visibleTabs = useVisibleTabs()
  return (
    <ScrollEdgeProvider keyBy="name">
      <TabsHeaderProvider>
        <Tabs
          backBehavior="initialRoute"
          // Read and reached before the page that it heads.
          layout={({ state, children }) => (
            <>
              <TabsHeader tab={openTab(state)} />
              {children}
            </>
          )}
          tabBar={({ state }) => <FloatingTabBar tabs={visibleTabs} open={openTab(state)} />}
          screenOptions={{ headerShown: false, sceneStyle: { backgroundColor: colors.authBackground } }}
        >
          {tabs.map(({ name }) => (
            <Tabs.Screen key={name} name={name} />
          ))}
        </Tabs>
      </TabsHeaderProvider>
    </ScrollEdgeProvider>
  )
}
