import { Stack } from 'expo-router'

import { useScreenBackgroundOptions } from './screenOptions'

/** The stack of a feature's own pages. */
export function FeatureStack() {
  const background = useScreenBackgroundOptions()
  return <Stack screenOptions={{ headerShown: false, ...background }} />
}
