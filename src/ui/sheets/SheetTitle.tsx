/*
 * Groups the title into one accessible element with the header role, and attaches the ref from
 * `useReadFirst` to it.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'

import { useReadFirst } from './useReadFirst'

/** Says what has opened. */
export function SheetTitle({ children }: { children: ReactNode }) {
  const title = useReadFirst()
  return (
    <View ref={title} accessible accessibilityRole="header">
      {children}
    </View>
  )
}
