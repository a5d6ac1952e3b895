import { Stack, useCanGoBack } from 'expo-router'
import { useEffect } from 'react'

import { navigateToIndex } from '../navigation'

/** Every path without a screen leads to the home tab. Nothing shows on the way there. */
export function NotFoundScreen() {
  const overOthers = useCanGoBack()
  useEffect(() => navigateToIndex(true), [])
  return (
    <Stack.Screen
      options={{
        headerShown: false,
        presentation: overOthers ? 'transparentModal' : 'card',
        animation: 'none',
        contentStyle: { backgroundColor: 'transparent' },
      }}
    />
  )
}
