import { useSafeAreaInsets } from 'react-native-safe-area-context'

export const BAR_HEIGHT = 56
/** Space under the bar on a phone without a gesture area. */
export const BAR_BOTTOM_GAP = 12
const CLEARANCE = 12

export function useTabBarBottom(): number {
  return useSafeAreaInsets().bottom || BAR_BOTTOM_GAP
}

/** What a tab page leaves under its content, so that the last item can scroll clear of the bar. */
export function useTabBarBottomInset(): number {
  return BAR_HEIGHT + useTabBarBottom() + CLEARANCE
}
