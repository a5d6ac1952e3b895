import { useEffect, useEffectEvent, useState } from 'react'

import { UiText, type UiTextProps } from '@/ui/text/UiText'
import { tabularFigures } from '@/ui/theme/tokens'

interface UiTimerProps extends Pick<UiTextProps, 'size' | 'color' | 'center'> {
  /** Stands before the time. */
  children?: string
  /** In whole seconds; a later change does not start the count anew. */
  startTime?: number
  timerIsOver?: () => void
}

export function UiTimer({ children, startTime = 60, timerIsOver, ...textProps }: UiTimerProps) {
  const [remaining, setRemaining] = useState(startTime)
  const [length] = useState(startTime)
  const over = remaining === 0
  const finish = useEffectEvent(() => timerIsOver?.())

  useEffect(() => {
    if (over) {
      finish()
      return undefined
    }
    // By the clock: the phone stops timers while the user is away, reading the mail.
    const end = Date.now() + length * 1000
    const timer = setInterval(() => {
      const seconds = Math.round((end - Date.now()) / 1000)
      setRemaining(Math.min(Math.max(seconds, 0), length))
    }, 1000)
    return () => clearInterval(timer)
  }, [over, length])

  const minutes = Math.floor(remaining / 60)
  const seconds = String(remaining % 60).padStart(2, '0')
  return (
    <UiText {...textProps} style={tabularFigures}>
      {children && `${children} `}
      {minutes}:{seconds}
    </UiText>
  )
}
