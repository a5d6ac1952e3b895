import { StyleSheet, View } from 'react-native'

import { edgeBlurLayers } from '@/ui/layout/blurLayers'
import { HeaderScrollSurface } from '@/ui/scroll/HeaderScrollSurface'
import { useRouteScrollEdge } from '@/ui/scroll/scrollEdge'

import { RouterHeader, type RouterHeaderProps } from '../headers/RouterHeader'

/**
 * The header over the content of a stacked screen, with a way back unless the screen says otherwise. Its surface
 * fades in once something scrolls under it.
 */
export function FloatingHeader(props: Omit<RouterHeaderProps, 'containerStyle'>) {
  const { scrolled, page } = useRouteScrollEdge()
  return (
    <View pointerEvents="box-none">
      <HeaderScrollSurface
        visible={scrolled}
        target={page}
        layers={edgeBlurLayers}
        style={StyleSheet.absoluteFill}
      />
      <RouterHeader withContainer visibleBackButton {...props} floating />
    </View>
  )
}
