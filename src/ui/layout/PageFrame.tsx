import { useEffect, useEffectEvent, useRef, type ReactNode } from 'react'

import { BlurTarget, type BlurTargetRef } from '@/device/ScreenBlur'
import { FaultBoundary } from '@/ui/feedback/FaultBoundary'
import { flex1 } from '@/ui/theme/tokens'

import { HorizontalSafeArea } from './HorizontalSafeArea'
import { useScrollEdgeReporter } from '../scroll/scrollEdge'

/** Around every page: keeps clear of the sides, is what its header blurs, and keeps a fault to this one page. */
export function PageFrame({ children }: { children: ReactNode }) {
  const page = useRef<BlurTargetRef>(null)
  const report = useScrollEdgeReporter()
  const announce = useEffectEvent(() => report({ page }))
  const leave = useEffectEvent(() => report({ page: undefined }))
  useEffect(() => {
    announce()
    return () => leave()
  }, [])

  return (
    <BlurTarget ref={page} style={flex1}>
      <HorizontalSafeArea style={flex1}>
        <FaultBoundary>{children}</FaultBoundary>
      </HorizontalSafeArea>
    </BlurTarget>
  )
}
