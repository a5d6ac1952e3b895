import type { RefObject } from 'react'
import { shallowEqual } from 'react-redux'

import type { BlurTargetRef } from '@/device/ScreenBlur'

/** What a route tells the headers that float over it. */
export interface ScrollEdgeState {
  /** Content lies under the header. */
  readonly scrolled: boolean
  /** Height of the bar that floats below the header, while there is one. */
  readonly topBarHeight: number | null
  /** What passes under the header. */
  readonly page: RefObject<BlurTargetRef | null> | undefined
}

export const restingEdge: ScrollEdgeState = { scrolled: false, topBarHeight: null, page: undefined }

export type ScrollEdgeStore = ReturnType<typeof createScrollEdgeStore>

export function createScrollEdgeStore() {
  const states = new Map<string, ScrollEdgeState>()
  const listeners = new Map<string, Set<() => void>>()

  function getState(key: string): ScrollEdgeState {
    return states.get(key) ?? restingEdge
  }

  return {
    getState,

    patchState(key: string, patch: Partial<ScrollEdgeState>) {
      const known = getState(key)
      const next = { ...known, ...patch }
      if (shallowEqual(next, known)) return
      // A page that leaves takes back all that it has told.
      if (shallowEqual(next, restingEdge)) states.delete(key)
      else states.set(key, next)
      listeners.get(key)?.forEach((listener) => listener())
    },

    subscribe(key: string, listener: () => void) {
      const ofRoute = listeners.get(key) ?? new Set()
      listeners.set(key, ofRoute.add(listener))
      return () => {
        ofRoute.delete(listener)
        if (ofRoute.size === 0 && listeners.get(key) === ofRoute) listeners.delete(key)
      }
    },
  }
}
