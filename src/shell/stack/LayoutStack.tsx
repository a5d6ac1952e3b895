import { Stack } from 'expo-router'
import type { ReactElement } from 'react'

import { PageFrame } from '@/ui/layout/PageFrame'
import { ScrollEdgeProvider } from '@/ui/scroll/scrollEdge'

import { floatingScreen } from './floatingScreen'
import {
  useFloatingScreenOptions,
  useScreenBackgroundOptions,
  useScreenBelowStatusBarOptions,
} from './screenOptions'
import { floatingScreens } from './stackedScreens'

const featureStacks = ['earn', 'borrow', 'card']

/** The tabs and the stacks of the features frame their pages themselves. */
function StackedPage({ route, children }: { route: { name: string }; children: ReactElement }) {
  return ['(tabs)', ...featureStacks].includes(route.name) ? children : <PageFrame>{children}</PageFrame>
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
        {featureStacks.map((name) => (
          <Stack.Screen key={name} name={name} options={background} />
        ))}
        <Stack.Screen name="search-currencies-list" options={{ ...background, animation: 'fade' }} />
        {floatingScreens.map((screen) => floatingScreen(screen, floating))}
      </Stack>
    </ScrollEdgeProvider>
  )
}
