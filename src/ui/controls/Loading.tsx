/*
 * Centres a loader below optional content and runs cleanup as it unmounts.
 */
import { useEffect, useRef, type ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { Preloader } from './Preloader'

export interface LoadingProps {
  /** Stands above the loader. */
  children?: ReactNode
  loaderSize?: number
  /** Run once, when the loading is over and this goes away */
  cleanup?: () => void
  containerStyle?: StyleProp<ViewStyle>
}

export function Loading({ children, loaderSize = 40, cleanup, containerStyle }: LoadingProps) {
  // Holds the newest cleanup, renewed after each render. The unmount effect has no dependencies,
  // so it would otherwise call the function of the first render; with cleanup as a dependency it
  // would run at each change.
  const latestCleanup = useRef(cleanup)
  useEffect(() => {
    latestCleanup.current = cleanup
  })
  useEffect(() => () => latestCleanup.current?.(), [])

  return (
    <View style={[styles.centred, containerStyle]}>
      {children}
      <Preloader size={loaderSize} />
    </View>
  )
}

const styles = StyleSheet.create({
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
