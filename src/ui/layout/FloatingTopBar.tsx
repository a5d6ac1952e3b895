import { useEffect, useEffectEvent, type ReactNode } from 'react'

import { isWeb } from '@/core/platform'

import { BarOverContent } from './BarOverContent'
import { useHeaderOffset } from './screenOffsets'
import { useScrollEdgeReporter } from '../scroll/scrollEdge'

interface FloatingTopBarProps {
  children: ReactNode
  /** What scrolls under the bar, and is blurred there. */
  over: ReactNode
}

/** A bar that stays under the header while the screen's content scrolls below both. */
export function FloatingTopBar({ children, over }: FloatingTopBarProps) {
  const top = useHeaderOffset()
  const report = useScrollEdgeReporter()

  const leave = useEffectEvent(() => report({ topBarHeight: null }))
  useEffect(() => () => leave(), [])

  if (isWeb) {
    return (
      <>
        {children}
        {over}
      </>
    )
  }
  return (
    <BarOverContent over={over} place={{ top }} onHeight={(topBarHeight) => report({ topBarHeight })}>
      {children}
    </BarOverContent>
  )
}
