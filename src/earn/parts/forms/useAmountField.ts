import { useEffect, useRef, useState } from 'react'

import { toDecimal } from '@/core/decimal'

/** A percentage is seen in its field before anything is said against it. */
const JUDGED_AFTER = 100

/** The one field of an amount form. What is wrong with it is derived by the form, whose bounds may change. */
export function useAmountField() {
  const [text, setText] = useState('')
  const [touched, setTouched] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  return {
    text,
    /** As it is confirmed and sent: "1." and "007" may stand in the field. */
    amount: toDecimal(text).toFixed(),
    /** Whether a message may show. */
    touched,
    setText,
    touch: () => setTouched(true),
    touchSoon: () => {
      clearTimeout(timer.current)
      timer.current = setTimeout(() => setTouched(true), JUDGED_AFTER)
    },
    reset: () => {
      clearTimeout(timer.current)
      setText('')
      setTouched(false)
    },
  }
}

export type AmountField = ReturnType<typeof useAmountField>
