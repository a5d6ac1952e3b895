import { Tabs } from 'expo-router/js-tabs'
import { View } from 'react-native'

import { useBorrowTabVisibility, useEarnTabVisibility } from '@/session/tabVisibility'
import { ScrollEdgeProvider } from '@/ui/layout/scrollEdge'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { FloatingTabBar } from './FloatingTabBar'
import { tabs, type TabItem } from './tabs'
import { TabsHeader } from './TabsHeader'
import { TabsHeaderProvider } from './TabsHeaderProvider'

function useVisibleTabs(): TabItem[] {
  const earn = useEarnTabVisibility().shouldShowTab
  const borrow = useBorrowTabVisibility().shouldShowTab
  return tabs.filter(({ name }) => (name === 'earn' ? earn : name === 'borrow' ? borrow : true))
}

export function TabLayout() {
  const { colors } = useTheme()
  const visibleTabs = useVisibleTabs()
  return (
    <ScrollEdgeProvider keyBy="name">
      <TabsHeaderProvider>
        <View style={[flex1, { backgroundColor: colors.authBackground }]}>
          <Tabs
            tabBar={() => <FloatingTabBar tabs={visibleTabs} />}
            screenOptions={{ headerShown: false, sceneStyle: { backgroundColor: colors.authBackground } }}
          >
            {tabs.map(({ name }) => (
              <Tabs.Screen key={name} name={name} />
            ))}
          </Tabs>
          <TabsHeader />
        </View>
      </TabsHeaderProvider>
    </ScrollEdgeProvider>
  )
}
