import { useWindowDimensions } from 'react-native'

import { isWeb } from '@/core/platform'

/** Breakpoints of a web site; a phone has none of these sizes. */
export function useIsWebSize() {
  const { width } = useWindowDimensions()
  return {
    isWebDesktop: isWeb && width > 768,
    isWebTablet: isWeb && width > 480 && width <= 768,
    isWebMobile: isWeb && width <= 480,
  }
}
