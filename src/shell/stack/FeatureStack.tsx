import { Stack } from 'expo-router'

import { PageFrame } from '@/ui/layout/PageFrame'

import { floatingScreen } from './floatingScreen'
import { useFloatingScreenOptions, useScreenBackgroundOptions } from './screenOptions'
import type { StackedScreen } from './stackedScreens'

interface FeatureStackProps {
  /** Pages with a floating header and a way back. */
  screens?: readonly StackedScreen[]
}

/** The stack of a feature's own pages. */
export function FeatureStack({ screens = [] }: FeatureStackProps) {
  const background = useScreenBackgroundOptions()
  const floating = useFloatingScreenOptions()
  return (
    <Stack
      screenLayout={(page) => <PageFrame>{page.children}</PageFrame>}
      screenOptions={{
        headerShown: false,
        headerBackVisible: false,
        animation: 'simple_push',
        ...background,
      }}
    >
      {screens.map((screen) => floatingScreen(screen, floating))}
    </Stack>
  )
}
