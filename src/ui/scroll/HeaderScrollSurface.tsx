/*
 * Lays a stack of faded layers over the area that `style` gives it. They blur the target, or
 * shrink to one flat layer where blurring is ruled out. The surface stays mounted while hidden;
 * `visible` changes nothing but its opacity, so it can fade both ways.
 */
import type { RefObject } from 'react'
import { StyleSheet, type StyleProp, type ViewInstance, type ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'

import { isAndroid } from '@/core/platform'
import { deviceInfo } from '@/device/deviceInfo'
import { Fade } from '@/device/Fade'
import { ScreenBlur, type ScreenBlurProps } from '@/device/ScreenBlur'
import { motion } from '@/ui/theme/motion'
import { resolveColor, type Color } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

import { defaultBlurLayers, fadeStops, flatLayer, type BlurLayer } from '../layout/blurLayers'

/** Older versions of Android blur too slowly to scroll with. */
const BLURS_FROM_ANDROID = 31

interface HeaderScrollSurfaceProps {
  visible: boolean
  /** Position and size */
  style?: StyleProp<ViewStyle>
  /** What passes under the surface. It has to stand beside it; without it the surface is flat. */
  target?: RefObject<ViewInstance | null>
  fallbackColor?: Color
  layers?: readonly BlurLayer[]
  tint?: ScreenBlurProps['tint']
}

/** Keeps a header readable while content scrolls under it. */
export function HeaderScrollSurface({
  visible,
  style,
  target,
  fallbackColor,
  layers = defaultBlurLayers,
  tint,
}: HeaderScrollSurfaceProps) {
  const theme = useTheme()
  const color = resolveColor(theme, fallbackColor ?? 'authBackground')
  // Blurring takes a target and, on Android, API level 31: level 30 with a target still gets the
  // flat layer. When this is false, `layers` is ignored and the target is withheld from
  // `ScreenBlur`.
  const blurs = target !== undefined && (!isAndroid || deviceInfo.apiLevel >= BLURS_FROM_ANDROID)

  return (
    <Animated.View
      aria-hidden
      style={[
        style,
        styles.surface,
        { opacity: visible ? 1 : 0, transitionProperty: 'opacity', transitionDuration: motion.header },
      ]}
    >
      {(blurs ? layers : [flatLayer]).map((layer, index) => (
        <Fade key={index} stops={fadeStops(layer)} style={StyleSheet.absoluteFill}>
          <ScreenBlur
            target={blurs ? target : undefined}
            tint={tint ?? (theme.dark ? 'systemChromeMaterialDark' : 'systemChromeMaterialLight')}
            intensity={isAndroid ? 40 : 28}
            color={color}
            style={StyleSheet.absoluteFill}
          />
        </Fade>
      ))}
    </Animated.View>
  )
}

/**
 * Even at opacity 0 the view covers its area, so touches must pass through. It comes after the
 * caller's style, which therefore cannot undo it.
 */
const styles = StyleSheet.create({ surface: { pointerEvents: 'none' } })
