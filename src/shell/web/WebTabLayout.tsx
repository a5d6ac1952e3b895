import { Tabs } from 'expo-router/js-tabs'
import { useWindowDimensions, type TextStyle } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'

import { useLocale } from '@/i18n/useLocale'
import { useBorrowTabVisibility, useEarnTabVisibility } from '@/session/tabVisibility'
import { Icon } from '@/ui/icons/Icon'
import { shouldUseJapaneseNarrowLayout } from '@/ui/layout/narrowLayout'
import { useIsWebSize } from '@/ui/layout/useIsWebSize'
import { resolveFont } from '@/ui/text/fonts'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { tabs, type TabName } from '../tabs/tabs'
import { TabsHeaderProvider } from '../tabs/TabsHeaderProvider'

const japaneseLabel: TextStyle = { minWidth: 64, width: '100%', textAlign: 'center' }
const noBar = { display: 'none' } as const

/** The tabs of the web site: a plain bar in a narrow window, none in a wide one. */
export function WebTabLayout() {
  const { t, locale } = useLocale()
  const { colors } = useTheme()
  const { width } = useWindowDimensions()
  const { isWebMobile } = useIsWebSize()
  const earn = useEarnTabVisibility().shouldShowTab
  const borrow = useBorrowTabVisibility().shouldShowTab
  const isHidden = (name: TabName) => (name === 'earn' && !earn) || (name === 'borrow' && !borrow)

  return (
    <TabsHeaderProvider>
      <SafeAreaView edges={['top', 'left', 'right']} style={flex1}>
        <Tabs
          key={locale}
          screenOptions={{
            headerShown: false,
            tabBarActiveTintColor: colors.activeTab,
            tabBarInactiveTintColor: colors.inactiveTab,
            tabBarLabelStyle: [
              { marginTop: 4, fontFamily: resolveFont('medium', locale), fontSize: 12, lineHeight: 16 },
              shouldUseJapaneseNarrowLayout(locale, width) && japaneseLabel,
            ],
            tabBarIconStyle: { marginBottom: 0, height: 20, width: '100%' },
            tabBarStyle: isWebMobile ? [styles.bar, { backgroundColor: colors.background }] : noBar,
          }}
        >
          {tabs.map(({ name, label, icon, selectedIcon }) => (
            <Tabs.Screen
              key={name}
              name={name}
              options={{
                title: t(label),
                tabBarIcon: ({ focused }) => (
                  <Icon
                    name={focused ? selectedIcon : icon}
                    size={20}
                    color={focused ? 'activeTab' : 'inactiveTab'}
                  />
                ),
                ...(isHidden(name) && { tabBarButton: () => null, tabBarStyle: noBar }),
              }}
            />
          ))}
        </Tabs>
      </SafeAreaView>
    </TabsHeaderProvider>
  )
}

const styles = {
  bar: {
    height: 56,
    marginTop: 4,
    paddingHorizontal: 16,
    paddingTop: 6,
    paddingBottom: 0,
    borderTopWidth: 0,
    boxShadow: 'none',
  },
} as const
