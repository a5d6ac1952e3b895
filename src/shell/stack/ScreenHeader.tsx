import { Stack } from 'expo-router'

import { isMobile } from '@/core/platform'

import { FloatingHeader } from './FloatingHeader'
import { RouterHeader, type RouterHeaderProps } from '../headers/RouterHeader'

/** A page declares its own header with it, anywhere in its tree. Unless it says otherwise there is a way back. */
export function ScreenHeader({ containerStyle, ...props }: RouterHeaderProps) {
  if (isMobile) return <Stack.Screen options={{ header: () => <FloatingHeader {...props} /> }} />
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <RouterHeader withContainer visibleBackButton {...props} containerStyle={containerStyle} />
    </>
  )
}

/** Where the header takes its own space, a page's scroll view pins it as its first child. */
export const screenHeaderStickyIndices = isMobile ? undefined : [0]
