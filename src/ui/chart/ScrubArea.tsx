/*
 * Turns a pan gesture into the nearest point and lays ChartScrub over the chart there. The state
 * lives here and not in LineChart: a move renders this component again, while the children remain
 * the same element and React can skip them.
 */
import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler'

import { chartScale, pointAt, type ChartPoint, type PlotPoint } from './chartPoints'
import { ChartScrub } from './ChartScrub'

interface ScrubAreaProps {
  dataset: readonly ChartPoint[]
  points: readonly PlotPoint[]
  width: number
  height: number
  backgroundColor: string
  formatValue: (value: ChartPoint['value']) => string | number
  children: ReactNode
}

/** Follows a finger over the chart, without drawing the chart again. */
export function ScrubArea({ dataset, points, width, height, children, ...look }: ScrubAreaProps) {
  // The index counts in the points, and the dataset beside it tells which series it was taken
  // from.
  const [scrub, setScrub] = useState<{ dataset: readonly ChartPoint[]; index: number }>()

  function follow(finger: { x: number; y: number }) {
    // Undefined outside the plot, also over the dates below it: the marker goes, and comes back
    // when the finger returns.
    const index = pointAt(points, width, finger)
    setScrub(index === undefined ? undefined : { dataset, index })
  }

  // Ten units sideways start the pan and five up or down give it up, which leaves vertical
  // scrolling to the page. The callbacks set React state, so they must run on the JS thread.
  const pan = usePanGesture({
    testID: 'line-chart',
    runOnJS: true,
    activeOffsetX: [-10, 10],
    failOffsetY: [-5, 5],
    shouldCancelWhenOutside: false,
    onBegin: follow,
    onUpdate: follow,
    // Also called when the gesture fails or is cancelled, so no marker stays behind.
    onFinalize: () => setScrub(undefined),
  })

  // A new series ends the scrub: the finger no longer points at what it did.
  const touched = scrub?.dataset === dataset ? points[scrub.index] : undefined
  const scale = chartScale(points, width)

  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View collapsable={false} style={{ height }}>
        {children}
        {touched && (
          <ChartScrub
            {...look}
            point={touched.point}
            x={scale.x(touched.time)}
            y={scale.y(touched.price)}
            chartWidth={width}
          />
        )}
      </View>
    </GestureDetector>
  )
}
