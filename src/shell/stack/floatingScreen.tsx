import { Stack, type NativeStackNavigationOptions } from 'expo-router'

import { FloatingHeader } from './FloatingHeader'
import type { StackedScreen } from './stackedScreens'

/** Declares a page with a floating header. No component: a stack knows its screens by their element. */
export function floatingScreen(
  { name, title, options }: StackedScreen,
  floating: NativeStackNavigationOptions,
) {
  return (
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
  )
}
