import { createContext, use, useEffect, useRef, useState, type ReactNode } from 'react'

import { toDecimal } from '@/core/decimal'

/** A percentage is seen in its field before anything is said against it. */
const JUDGED_AFTER = 100

interface Amount {
  text: string
  /** As it is confirmed and sent: "1." and "007" may stand in the field. */
  amount: string
  /** Empty when the amount will do. */
  problem: string
  /** Whether the problem may show. */
  touched: boolean
  setText: (text: string) => void
  touch: () => void
  touchSoon: () => void
  reset: () => void
}

const AmountContext = createContext<Amount | undefined>(undefined)

interface AmountFormProps {
  /** The translated message of the first rule that a text breaks, or an empty one. */
  problemOf: (text: string) => string
  children: ReactNode
}

/** Holds the amount for the field and the button inside it. A typed digit draws these two again, and nothing around them. */
export function AmountForm({ problemOf, children }: AmountFormProps) {
  const [text, setText] = useState('')
  const [touched, setTouched] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const touch = () => setTouched(true)
  const touchSoon = () => {
    clearTimeout(timer.current)
    timer.current = setTimeout(touch, JUDGED_AFTER)
  }
  const reset = () => {
    clearTimeout(timer.current)
    setText('')
    setTouched(false)
  }
  const amount = toDecimal(text).toFixed()
  const problem = problemOf(text)

  return (
    <AmountContext value={{ text, amount, problem, touched, setText, touch, touchSoon, reset }}>
      {children}
    </AmountContext>
  )
}

export function useAmount(): Amount {
  const amount = use(AmountContext)
  if (!amount) throw new Error('useAmount needs an AmountForm around it.')
  return amount
}
