import { NavigationRouteContext } from 'expo-router/react-navigation'
import { createContext, use, useState, useSyncExternalStore, type ReactNode } from 'react'

import {
  createScrollEdgeStore,
  restingEdge,
  type ScrollEdgeState,
  type ScrollEdgeStore,
} from './scrollEdgeStore'

/** Which field of a route tells it apart: its key for each pushed screen, its name for a tab. */
type RouteField = 'key' | 'name'

const ScrollEdgeContext = createContext<{ store: ScrollEdgeStore; keyBy: RouteField } | null>(null)

export function ScrollEdgeProvider({ children, keyBy = 'key' }: { children: ReactNode; keyBy?: RouteField }) {
  const [store] = useState(createScrollEdgeStore)
  return <ScrollEdgeContext value={{ store, keyBy }}>{children}</ScrollEdgeContext>
}

function useRouteEdgeKey(): string | undefined {
  const keyBy = use(ScrollEdgeContext)?.keyBy ?? 'key'
  return use(NavigationRouteContext)?.[keyBy]
}

/** The state of a named route, for headers that stand outside it. */
export function useScrollEdge(key: string | undefined): ScrollEdgeState {
  const store = use(ScrollEdgeContext)?.store
  return useSyncExternalStore(
    (listener) => (store && key ? store.subscribe(key, listener) : () => {}),
    () => (store && key ? store.getState(key) : restingEdge),
  )
}

/** The state of the route that the caller is drawn in. */
export function useRouteScrollEdge(): ScrollEdgeState {
  return useScrollEdge(useRouteEdgeKey())
}

export function useScrollEdgeReporter() {
  const store = use(ScrollEdgeContext)?.store
  const key = useRouteEdgeKey()
  return (patch: Partial<ScrollEdgeState>) => {
    if (key) store?.patchState(key, patch)
  }
}
