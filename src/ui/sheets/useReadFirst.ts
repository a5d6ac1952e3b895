import { useEffect, useRef } from 'react'
import type { ViewInstance } from 'react-native'

import { screenReader } from '@/device/screenReader'
import { motion } from '@/ui/theme/motion'

/** For what says that a sheet has opened: the screen reader goes there once the sheet is up. */
export function useReadFirst() {
  const view = useRef<ViewInstance>(null)
  useEffect(() => {
    const timer = setTimeout(() => view.current && screenReader.focus(view.current), motion.sheet)
    return () => clearTimeout(timer)
  }, [])
  return view
}
