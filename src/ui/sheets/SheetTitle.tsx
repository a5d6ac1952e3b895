import { useEffect, useRef, type ReactNode } from 'react'
import { View, type ViewInstance } from 'react-native'

import { screenReader } from '@/device/screenReader'
import { motion } from '@/ui/theme/motion'

/** Says what has opened: the screen reader goes there once the sheet is up. */
export function SheetTitle({ children }: { children: ReactNode }) {
  const title = useRef<ViewInstance>(null)
  useEffect(() => {
    const timer = setTimeout(() => title.current && screenReader.focus(title.current), motion.sheet)
    return () => clearTimeout(timer)
  }, [])

  return (
    <View ref={title} accessible accessibilityRole="header">
      {children}
    </View>
  )
}
