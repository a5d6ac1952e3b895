import { useId, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'

import { resolveColor } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

import { type GaugeBackground, gaugeColors, layOutZones, type Percent, type ProgressZone } from './ltvZones'

interface UiProgressZonesProps {
  percent: Percent
  zones: readonly ProgressZone[]
  height?: number
  showIndicator?: boolean
  /** Of what the bar stands on: the marker is framed in it. */
  backgroundColor?: GaugeBackground
}

const zoneRoles = [
  'creditLtvZonesSafe',
  'creditLtvZonesWarning',
  'creditLtvZonesLiquidationRisk',
  'creditLtvZonesUnderLiquidation',
] as const

const FRAME = 2

export function UiProgressZones({
  percent,
  zones,
  height = 4.5,
  showIndicator = true,
  backgroundColor = 'gray',
}: UiProgressZonesProps) {
  const theme = useTheme()
  // Gradients of the same name would share their colours with those of other gauges on the page.
  const id = useId().replace(/\W/g, '')
  const [barWidth, setBarWidth] = useState(0)
  const { bars, marker } = layOutZones(barWidth, zones, percent)

  return (
    <View
      aria-hidden
      style={[styles.bar, { height: height + 1 }]}
      onLayout={({ nativeEvent }) => setBarWidth(nativeEvent.layout.width)}
    >
      {barWidth > 0 && (
        <Svg width={barWidth} height={height + 1}>
          <Defs>
            {bars.map(
              ({ color }, index) =>
                typeof color === 'object' && (
                  <LinearGradient key={index} id={`${id}-${index}`} x1="0" y1="0" x2="1" y2="0">
                    {color.map((stop) => (
                      <Stop key={stop.offset} offset={stop.offset} stopColor={stop.color} />
                    ))}
                  </LinearGradient>
                ),
            )}
          </Defs>
          {bars.map(({ x, width, color }, index) => (
            <Rect
              key={index}
              x={x}
              width={width}
              height={height}
              rx={2.5}
              fill={
                typeof color === 'object'
                  ? `url(#${id}-${index})`
                  : (color ?? theme.colors[zoneRoles[index % zoneRoles.length] ?? zoneRoles[0]])
              }
            />
          ))}
        </Svg>
      )}
      {barWidth > 0 && showIndicator && (
        <View
          style={[
            styles.frame,
            { left: marker - FRAME, backgroundColor: resolveColor(theme, gaugeColors[backgroundColor]) },
          ]}
        >
          <View style={[styles.marker, { height: height + 11.5, backgroundColor: theme.colors.primary }]} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { alignSelf: 'stretch' },
  frame: { position: 'absolute', top: -8 - FRAME, padding: FRAME, borderRadius: 2 + FRAME },
  marker: { width: 2, borderRadius: 2 },
})
