import { Stack } from 'expo-router'
import type { ReactElement } from 'react'

import { HorizontalSafeArea } from '@/ui/layout/HorizontalSafeArea'
import { ScrollEdgeProvider } from '@/ui/layout/scrollEdge'
import { flex1 } from '@/ui/theme/tokens'

import { FloatingHeader } from './FloatingHeader'
import {
  useFloatingScreenOptions,
  useScreenBackgroundOptions,
  useScreenBelowStatusBarOptions,
} from './screenOptions'
import { floatingScreens } from './stackedScreens'

/** The tabs see to the areas at their sides themselves. */
function StackedPage({ route, children }: { route: { name: string }; children: ReactElement }) {
  return route.name === '(tabs)' ? (
    children
  ) : (
    <HorizontalSafeArea style={flex1}>{children}</HorizontalSafeArea>
  )
}

/** The stack of the signed-in area: the tabs, and every other page pushed over them. */
export function LayoutStack() {
  const background = useScreenBackgroundOptions()
  const belowStatusBar = useScreenBelowStatusBarOptions()
  const floating = useFloatingScreenOptions()

  return (
    <ScrollEdgeProvider>
      <Stack
        screenLayout={StackedPage}
        screenOptions={{
          headerShown: false,
          headerTransparent: false,
          headerBackVisible: false,
          animation: 'simple_push',
          ...belowStatusBar,
        }}
      >
        <Stack.Screen name="(tabs)" options={background} />
        <Stack.Screen
          name="tfa-required"
          options={{ presentation: 'fullScreenModal', animation: 'slide_from_bottom', gestureEnabled: false }}
        />
        {['earn', 'borrow', 'card'].map((name) => (
          <Stack.Screen key={name} name={name} options={background} />
        ))}
        <Stack.Screen name="search-currencies-list" options={{ ...background, animation: 'fade' }} />
        {floatingScreens.map(({ name, title, options }) => (
          <Stack.Screen
            key={name}
            name={name}
            options={{
              ...floating,
              ...options,
              headerShown: true,
              header: () => <FloatingHeader withContainer visibleBackButton title={title} />,
            }}
          />
        ))}
      </Stack>
    </ScrollEdgeProvider>
  )
}
