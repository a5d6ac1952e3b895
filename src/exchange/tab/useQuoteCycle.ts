import { useNavigation } from 'expo-router'
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react'

import { useIsInFront } from '@/core/hooks/useIsInFront'
import { getState, useAppDispatch, useAppSelector } from '@/core/state'
import { appState } from '@/device/appState'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { useCurrency } from '@/wallet/data/assets/useCurrency'

import { resolveExchangeRoutePair } from '../quote/pairs'
import { createQuoteCycle, type QuoteCycle } from '../quote/quoteCycle'
import { defaultPair, matchingEstimate, type Pair, type QuoteForm } from '../quote/quoteForm'

/** One value of the form: the caller is drawn again only when that has changed. */
export function useQuoteForm<Value>(cycle: QuoteCycle, select: (form: QuoteForm) => Value): Value {
  return useSyncExternalStore(cycle.subscribe, () => select(cycle.getForm()))
}

export function useMatchingEstimate(cycle: QuoteCycle) {
  const estimate = useAppSelector((state) => state.exchangeStore.estimate)
  return useQuoteForm(cycle, (form) => matchingEstimate(form, estimate))
}

/** What the server says against a quote. The minimum is the pay field's to tell, once the step has ended. */
export function useQuoteProblem(cycle: QuoteCycle): string | undefined {
  const message = useAppSelector((state) => state.exchangeStore.errors.estimate?.message)
  const toldOtherwise = useQuoteForm(cycle, (form) => form.updating || form.belowMinimum)
  return toldOtherwise ? undefined : message
}

function pairOfRoute(route: Partial<Pair>, current: Pair): Pair | null {
  const assetCodes = getState().assetsStore.assetsList.exchange
  return resolveExchangeRoutePair({ ...route, currentFrom: current.from, currentTo: current.to, assetCodes })
}

/** Makes the form's cycle, and tells it of all that happens around the form. */
export function useQuoteCycle({ from, to }: Partial<Pair>) {
  const dispatch = useAppDispatch()
  const navigation = useNavigation<{ setParams: (params: Partial<Pair>) => void }>()
  const { hideBottomSheet } = useBottomSheet()
  const [cycle] = useState(() =>
    createQuoteCycle({ dispatch, getState }, pairOfRoute({ from, to }, defaultPair) ?? defaultPair),
  )
  const pair = useQuoteForm(cycle, (form) => form.pair)
  const sides = { from: useCurrency(pair.from), to: useCurrency(pair.to) }
  const assets = { from: sides.from.currency, to: sides.to.currency }
  /** A link can ask for an asset that there is not: no quote will come. */
  const quotable = Object.values(sides).every(({ currency, isAwaited }) => currency || isAwaited)

  const applyRoute = useEffectEvent(() => {
    const asked = pairOfRoute({ from, to }, cycle.getForm().pair)
    if (!asked) return
    cycle.routePair(asked)
    navigation.setParams({ from: undefined, to: undefined })
  })
  useEffect(() => applyRoute(), [from, to])

  const known = Boolean(assets.from && assets.to)
  useEffect(() => cycle.assetsChanged(known), [cycle, known])

  /** Left open, it would stand for a quote that the form has let go of. */
  const closeConfirmation = useEffectEvent(() => {
    if (cycle.isConfirming()) hideBottomSheet()
  })
  const focused = useIsInFront()
  useEffect(() => {
    if (!focused) return undefined
    cycle.focus()
    return () => {
      closeConfirmation()
      cycle.blur()
    }
  }, [cycle, focused])

  useEffect(() => appState.onChange((state) => cycle.activityChanged(state === 'active')), [cycle])

  const executing = useAppSelector((state) => state.exchangeStore.loadingState.execute)
  useEffect(() => (executing ? cycle.executionSettled : undefined), [cycle, executing])

  return { cycle, pair, assets, quotable }
}
