import { toDecimal } from '@/core/decimal'
import { isConnectionError } from '@/core/errors'
import type { AppDispatch, RootState } from '@/store'
import { tidyAmount } from '@/ui/inputs/amountText'

import { createCountdown } from './countdown'
import {
  estimateRequest,
  matchingEstimate,
  noAmounts,
  otherSide,
  type Pair,
  type QuoteForm,
  type Side,
} from './quoteForm'
import { fetchExchangeEstimate, fetchExchangeRate } from '../data/exchangeActions'
import type { ExchangeEstimateRequest } from '../data/ExchangeAPI'
import { QUOTE_SECONDS, resetEstimate, setEstimateSeconds } from '../data/exchangeEstimateSlice'
import { termsOf } from '../data/matchesExchangeEstimate'

const DEBOUNCE_MS = 500
/** Until a quote is asked for again that has failed for want of a connection. */
const RECONNECT_SECONDS = 3
const BELOW_MINIMUM = 'AMOUNT_BELOW_ALLOWED_MINIMUM'

interface QuoteStore {
  dispatch: AppDispatch
  getState: () => Pick<RootState, 'exchangeStore'>
}

export type QuoteCycle = ReturnType<typeof createQuoteCycle>

/**
 * The life of a quote: it is asked for shortly after the last edit and renewed when its countdown has run out,
 * for as long as the form is in front. The screen tells it what happens, and draws its form.
 */
export function createQuoteCycle({ dispatch, getState }: QuoteStore, pair: Pair) {
  let form: QuoteForm = {
    pair,
    amounts: noAmounts,
    fixed: 'from',
    updating: false,
    belowMinimum: false,
    rate: null,
    payValid: true,
  }
  const listeners = new Set<() => void>()
  let focused = false
  let inBackground = false
  let assetsKnown = false
  /** Only the answer to the latest step counts. */
  let sequence = 0
  let debounce: ReturnType<typeof setTimeout> | undefined
  /** While the confirmation is open: the amount that the user is about to pay. */
  let frozen: ExchangeEstimateRequest | undefined
  let execution: { formChanged: boolean } | undefined
  const countdown = createCountdown(QUOTE_SECONDS, (left) => dispatch(setEstimateSeconds(left)), step)

  const stored = () => getState().exchangeStore

  function update(change: Partial<QuoteForm>) {
    form = { ...form, ...change }
    listeners.forEach((listener) => listener())
  }

  /** The field that the user has not typed shows the estimate's amount, or nothing. */
  function mirror() {
    if (frozen) return
    const side = otherSide[form.fixed]
    const amount = matchingEstimate(form, stored().estimate)?.[side].amount ?? ''
    update({ amounts: { ...form.amounts, [side]: amount } })
  }

  function halt() {
    sequence += 1
    clearTimeout(debounce)
    dispatch(resetEstimate())
    countdown.reset()
  }

  /** Drops the quote, and asks for a new one unless another change comes first. */
  function refresh(change?: Partial<QuoteForm>) {
    // Out of sight it has no quote: the stored one may be that of the next user's form.
    if (focused) halt()
    update({ ...change, belowMinimum: false, rate: null, updating: true })
    mirror()
    if (focused && assetsKnown) debounce = setTimeout(step, DEBOUNCE_MS)
  }

  function edit(change: Partial<QuoteForm>) {
    if (execution) execution.formChanged = true
    refresh(change)
  }

  function step() {
    clearTimeout(debounce)
    if (!focused || inBackground || !assetsKnown) return
    if (execution || stored().loadingState.execute) {
      update({ updating: false })
      return
    }
    const turn = ++sequence
    countdown.reset()
    update({ updating: true, belowMinimum: false })
    void ask(frozen ?? estimateRequest(form)).then(({ disconnected, ...outcome }) => {
      if (turn !== sequence) return
      mirror()
      update({ ...outcome, updating: false })
      countdown.restart(disconnected ? RECONNECT_SECONDS : QUOTE_SECONDS)
    })
  }

  async function ask(
    request: ExchangeEstimateRequest,
  ): Promise<Partial<QuoteForm> & { disconnected?: boolean }> {
    const { from, to, fixed, amount } = termsOf(request)
    if (toDecimal(amount).greaterThan(0)) {
      const outcome = await dispatch(fetchExchangeEstimate(request))
      const tooSmall = fetchExchangeEstimate.rejected.match(outcome) && outcome.payload?.is(BELOW_MINIMUM)
      return tooSmall
        ? { belowMinimum: true, rate: null }
        : { disconnected: isConnectionError(outcome.payload) }
    }
    if (fixed === 'to') return {}
    const outcome = await dispatch(fetchExchangeRate({ from_asset: from, to_asset: to }))
    const rate = fetchExchangeRate.fulfilled.match(outcome) ? outcome.payload.average_price.amount : null
    return {
      rate: toDecimal(rate).isZero() ? null : rate,
      disconnected: isConnectionError(outcome.payload),
    }
  }

  function endExecution(change?: Partial<QuoteForm>) {
    execution = undefined
    frozen = undefined
    refresh(change)
  }

  return {
    getForm: () => form,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },

    // Around the form

    focus() {
      focused = true
      refresh()
    },
    blur() {
      focused = false
      frozen = undefined
      halt()
    },
    /** Nothing is asked in the background; whoever returns gets a new quote at once. */
    activityChanged(active: boolean) {
      inBackground = !active
      if (active) step()
    },
    assetsChanged(known: boolean) {
      if (known === assetsKnown) return
      assetsKnown = known
      refresh()
    },
    routePair(given: Pair) {
      edit({ pair: given, amounts: noAmounts, fixed: 'from' })
    },

    // In the form

    enter(side: Side, text: string) {
      const amounts = { ...form.amounts, [side]: text }
      if (text === form.amounts[side]) {
        if (side !== form.fixed) edit({ fixed: side })
      } else if (text === tidyAmount(form.amounts[side])) {
        // A field tidies its text when it is left, also for the button: the amount, and its quote, stay.
        update({ amounts })
      } else {
        edit({ amounts, fixed: side })
      }
    },
    pick(side: Side, code: string) {
      if (code !== form.pair[side]) edit({ pair: { ...form.pair, [side]: code } })
    },
    swap() {
      edit({ pair: { from: form.pair.to, to: form.pair.from } })
    },
    payChecked(payValid: boolean) {
      update({ payValid })
    },
    /** On "confirm" the quote is frozen for the confirmation, until `confirmationClosed`. */
    submit(): 'confirm' | 'amount-required' | 'invalid-amount' | undefined {
      const { estimate, loadingState, errors } = stored()
      if (form.updating || loadingState.execute || errors.estimate) return undefined
      if (!form.amounts.from || !form.amounts.to) return 'amount-required'
      if (!form.payValid) return 'invalid-amount'
      if (!matchingEstimate(form, estimate)) return undefined
      // What is executed is always an amount to pay.
      frozen = estimateRequest({ ...form, fixed: 'from' })
      return 'confirm'
    },

    // In the confirmation

    isConfirming: () => frozen !== undefined,
    confirmationClosed() {
      if (!frozen) return
      frozen = undefined
      if (execution) return
      const { estimate, loadingState } = stored()
      const asksForOtherSide = form.fixed === 'to' && loadingState.estimate
      if (asksForOtherSide || !matchingEstimate(form, estimate)) refresh()
      else mirror()
    },
    executionStarted() {
      execution = { formChanged: false }
      countdown.reset()
    },
    /** What has been typed meanwhile is the beginning of the next exchange, and stays. */
    executionSucceeded: () => endExecution(execution?.formChanged ? undefined : { amounts: noAmounts }),
    executionFailed: () => endExecution(),
    /** Its answer was lost. Nothing is quoted until the confirmation, which can repeat it, has closed. */
    executionUnanswered() {
      if (!frozen) return endExecution()
      execution = undefined
      halt()
    },
    /** Also told of an execution that a former form has started. */
    executionSettled() {
      if (focused && !frozen) refresh()
    },
  }
}
