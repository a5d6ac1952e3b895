import { Stack, type NativeStackNavigationOptions } from 'expo-router'

import type { MessageKey } from '@/i18n/i18n'
import { PageFrame } from '@/ui/layout/PageFrame'

import { FloatingHeader } from './FloatingHeader'
import { useFloatingScreenOptions, useScreenBackgroundOptions } from './screenOptions'

export interface StackedScreen {
  name: string
  /** Without one the title stays empty until the page declares a header of its own. */
  title?: MessageKey
  /** Tabs or a stack, whose pages have their own headers and frames. */
  nested?: true
  options?: NativeStackNavigationOptions
}

interface FeatureStackProps {
  /** What is more or other than a floating header with a way back: that is what a page has by itself. */
  screens?: readonly StackedScreen[]
}

/** A stack of pages: that of the signed-in area, and those of the features in it. */
export function FeatureStack({ screens = [] }: FeatureStackProps) {
  const background = useScreenBackgroundOptions()
  const floating = useFloatingScreenOptions()
  const isNested = (name: string) => screens.some((screen) => screen.nested && screen.name === name)
  return (
    <Stack
      screenLayout={({ route, children }) =>
        isNested(route.name) ? children : <PageFrame>{children}</PageFrame>
      }
      screenOptions={{
        ...floating,
        header: () => <FloatingHeader />,
        headerBackVisible: false,
        animation: 'simple_push',
      }}
    >
      {screens.map(({ name, title, nested, options }) => (
        <Stack.Screen
          key={name}
          name={name}
          options={{
            header: () => <FloatingHeader title={title} />,
            // Its pages begin at the very top, some of them in a colour of their own.
            ...(nested && { ...background, headerShown: false }),
            ...options,
          }}
        />
      ))}
    </Stack>
  )
}
