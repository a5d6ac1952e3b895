import { useRef, useState } from 'react'

import { balanceIsZero } from '@/core/decimal'
import type { ValidationErrors } from '@/core/forms/validation'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { isEmptyObject } from '@/core/text/text'
import { keyboard } from '@/device/keyboard'
import { tidyAmount } from '@/ui/inputs/amountText'

import type { Size } from '../../data/BorrowAPI'
import type { SecuredFinancing } from '../../data/creditLineRecords'
import { awaitsFigures, storedLine } from '../../data/lineRequest'

/** An answer of the server, with the amount that it belongs to. */
export interface Priced<Answer> {
  amount: string
  size: Size
  answer: Answer
}

interface WhatIfOptions<Answer> {
  /** The figures of an earlier version of it are neither shown nor offered for confirmation. */
  line: SecuredFinancing
  /** Shows its own failure, and gives null then. */
  ask: (size: Size) => Promise<Answer | null>
  /** What the server made of the amount or the percentage: it fills the field. */
  amountOf: (answer: Answer) => string | undefined
  /** The last answer may know a newer bound than the form did. */
  check: (amount: string, last: Answer | undefined) => ValidationErrors
  /** An amount that fails the check is not asked about. */
  skipsInvalid?: boolean
  /** A failure leaves the amount as it was, in place of emptying the field. */
  keepsAmount?: boolean
  /** A zero that is left in the field goes. */
  clearsZero?: boolean
}

interface State<Answer> {
  amount: string
  touched: boolean
  last?: Priced<Answer>
  lastVersion?: number
  /** Since the last answer, the field has been left without an amount. */
  withdrawn: boolean
  asking: boolean
  /** A finger has come down on the main button: a what-if that this very touch starts must not disable it. */
  pressed: boolean
}

export type WhatIf<Answer> = ReturnType<typeof useWhatIf<Answer>>

/**
 * An amount whose effect on a line the server works out: when the field is left or a percentage is pressed, never
 * while typing, and one at a time.
 */
export function useWhatIf<Answer>({
  line,
  ask,
  amountOf,
  check,
  skipsInvalid,
  keepsAmount,
  clearsZero,
}: WhatIfOptions<Answer>) {
  const [state, setState] = useState<State<Answer>>({
    amount: '',
    touched: false,
    withdrawn: false,
    asking: false,
    pressed: false,
  })
  // Blur, press and answer may follow one another before the form is drawn again.
  const latest = useRef(state)
  const running = useRef<Promise<Priced<Answer> | null>>(undefined)
  // The field also loses its focus to a button or a sheet that has taken over: that asks nothing more.
  const editing = useRef(false)
  const isMounted = useIsMounted()

  function update(change: Partial<State<Answer>>) {
    latest.current = { ...latest.current, ...change }
    setState(latest.current)
  }

  function passes(): boolean {
    const { amount, last } = latest.current
    return !balanceIsZero(amount) && isEmptyObject(check(amount, last?.answer))
  }

  function evaluate(size: Size, keeps = keepsAmount): Promise<Priced<Answer> | null> {
    const before = latest.current.amount
    const lastVersion = storedLine(line).version
    update({ asking: true, amount: before || '0' })

    running.current = ask(size).then((answer) => {
      running.current = undefined
      if (!answer) {
        update({ asking: false, touched: false, amount: keeps ? before : '' })
        return null
      }
      const last = { amount: amountOf(answer) ?? latest.current.amount, size, answer }
      update({ asking: false, touched: true, withdrawn: false, amount: last.amount, last, lastVersion })
      return last
    })
    return running.current
  }

  function leave() {
    if (!editing.current || running.current) return
    editing.current = false
    const { amount } = latest.current
    if (balanceIsZero(amount)) {
      update({ touched: true, withdrawn: true, amount: clearsZero ? '' : amount })
      return
    }
    update({ touched: true })
    // The main button asks again anyway, once it can be pressed.
    if (awaitsFigures(line)) return
    if (!skipsInvalid || passes()) void evaluate({ amount })
  }

  /** For the main button: the amount, once a what-if under way has been answered. Null if it won't do. */
  async function settle(): Promise<string | null> {
    editing.current = false
    keyboard.dismiss()
    const waited = await running.current
    if (waited === null || !isMounted()) return null
    update({ touched: true, amount: tidyAmount(latest.current.amount) })
    return passes() ? latest.current.amount : null
  }

  /**
   * The same with the figures of that very amount. They are asked for anew, since prices move while the line keeps its
   * version; only the answer to a what-if that this press has begun is new enough. A failure leaves the amount, which
   * had been priced before.
   */
  async function price(): Promise<Priced<Answer> | null> {
    const begun = running.current
    const amount = await settle()
    if (amount === null) return null
    const isCurrent = latest.current.lastVersion === storedLine(line).version
    const priced = await (begun && isCurrent ? begun : evaluate({ amount }, true))
    return isMounted() && passes() ? priced : null
  }

  const { amount, touched, withdrawn, asking, pressed } = state
  const last = state.lastVersion === line.version ? state.last : undefined
  const error = check(amount, last?.answer).amount

  return {
    lineId: line.id,
    amount,
    asking,
    shownError: touched ? error : undefined,
    /** The last answer, whatever has been typed since. */
    last: last?.answer,
    /** The same while there is an amount whose effect could be shown. */
    shown: amount && !withdrawn ? last : undefined,
    canSubmit: !balanceIsZero(amount) && !error && (!asking || pressed),

    focus() {
      editing.current = true
      update({ pressed: false })
    },
    type(typed: string) {
      update({ amount: typed, pressed: false })
    },
    leave,
    choose(percent: number) {
      if (running.current) return
      editing.current = false
      keyboard.dismiss()
      update({ pressed: false, touched: false })
      void evaluate({ percent })
    },
    touchButton() {
      update({ pressed: !running.current })
    },
    settle,
    price,
  }
}
