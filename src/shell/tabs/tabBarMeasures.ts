import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { UI_SCREEN_CONTENT_MAX_WIDTH } from '@/ui/layout/contentWidth'
import { widthInEms } from '@/ui/text/widthInEms'

export const BAR_HEIGHT = 56
/** Space under the bar on a phone without a gesture area. */
export const BAR_BOTTOM_GAP = 12
const CLEARANCE = 12
/** Beside the bar, and inside it. */
export const BAR_SIDE = 16
export const BAR_PADDING = 4

const LABEL = 10
const BETWEEN_LABELS = 6

/** One size for all labels, in which the longest keeps clear of its neighbours. */
export function tabLabelSize(labels: readonly string[], windowWidth: number, fontScale: number): number {
  const bar = Math.min(windowWidth - 2 * BAR_SIDE, UI_SCREEN_CONTENT_MAX_WIDTH ?? Infinity)
  const room = (bar - 2 * BAR_PADDING) / labels.length - BETWEEN_LABELS
  const longest = Math.max(...labels.map(widthInEms)) * fontScale
  return Math.min(LABEL, Math.floor((2 * room) / longest) / 2)
}

export function useTabBarBottom(): number {
  return useSafeAreaInsets().bottom || BAR_BOTTOM_GAP
}

/** What a tab page leaves under its content, so that the last item can scroll clear of the bar. */
export function useTabBarBottomInset(): number {
  return BAR_HEIGHT + useTabBarBottom() + CLEARANCE
}
