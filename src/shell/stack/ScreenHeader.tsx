import { Stack } from 'expo-router'

import { isMobile } from '@/core/platform'

import { FloatingHeader } from './FloatingHeader'
import { useFloatingScreenOptions } from './screenOptions'
import { RouterHeader, type RouterHeaderProps } from '../headers/RouterHeader'

/** A page declares its own header with it, anywhere in its tree. Unless it says otherwise there is a way back. */
export function ScreenHeader({ containerStyle, ...given }: RouterHeaderProps) {
  const props = { withContainer: true, visibleBackButton: true, ...given }
  const floating = useFloatingScreenOptions()
  if (!isMobile) return <RouterHeader {...props} containerStyle={containerStyle} />
  return (
    <Stack.Screen options={{ ...floating, headerShown: true, header: () => <FloatingHeader {...props} /> }} />
  )
}

/** Where the header takes its own space, a page's scroll view pins it as its first child. */
export const screenHeaderStickyIndices = isMobile ? undefined : [0]
