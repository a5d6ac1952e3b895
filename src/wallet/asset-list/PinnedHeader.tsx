import type { ReactNode } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { BarOverContent } from '@/ui/layout/BarOverContent'
import { edgeBlurLayers } from '@/ui/layout/blurLayers'

interface PinnedHeaderProps {
  children: ReactNode
  /** What scrolls under the header, and is blurred there. */
  over: ReactNode
  onHeight: (height: number) => void
}

/** Pins a header to the top of a screen that has no other. */
export function PinnedHeader({ children, over, onHeight }: PinnedHeaderProps) {
  const { top } = useSafeAreaInsets()
  return (
    <BarOverContent over={over} place={{ paddingTop: top + 16 }} layers={edgeBlurLayers} onHeight={onHeight}>
      {children}
    </BarOverContent>
  )
}
