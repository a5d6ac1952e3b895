import type { ViewProps } from 'react-native'

/** For a view that something lies over: what is in it can't be read out, nor reached with the keyboard. */
export const outOfReach = (covered: boolean): ViewProps => ({
  importantForAccessibility: covered ? 'no-hide-descendants' : 'auto',
})
