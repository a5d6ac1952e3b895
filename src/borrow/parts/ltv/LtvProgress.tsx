import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { balanceIsZero } from '@/core/decimal'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import type { UiTooltipHandle } from '@/ui/feedback/UiTooltip'
import { UiText } from '@/ui/text/UiText'
import { resolveColor } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

import { BorrowLiquidationZonesInfo } from './BorrowLiquidationZonesInfo'
import {
  type GaugeBackground,
  gaugeColors,
  ltvZones,
  type Percent,
  resolveThresholds,
  type ThresholdProps,
} from './ltvZones'
import { UiProgressZones } from './UiProgressZones'

interface LtvProgressProps extends ThresholdProps {
  percent?: Percent
  background?: GaugeBackground
  /** Stands inside another rounded box. */
  nested?: boolean
}

/** How near a line is to liquidation. */
export function LtvProgress({
  percent,
  background = 'gray',
  nested = false,
  ...thresholds
}: LtvProgressProps) {
  const theme = useTheme()
  const tooltip = useRef<UiTooltipHandle>(null)
  const isEmpty = balanceIsZero(percent)

  // The screen reader reads the texts and finds the mark: the card around them is for the finger only.
  return (
    <UiTouchable
      accessible={false}
      tabIndex={-1}
      testID="ltv-gauge"
      onPress={() => tooltip.current?.open()}
      style={[
        styles.gauge,
        { borderRadius: nested ? 4 : 8, backgroundColor: resolveColor(theme, gaugeColors[background]) },
      ]}
    >
      <UiText tx="borrow.ltv-progress.title" size={10} color={isEmpty ? 'textGray' : 'primary'} />
      <UiText size={16} font="medium" color={isEmpty ? 'textGray' : 'text'} style={styles.value}>
        {`${percent || 0}%`}
      </UiText>
      <UiProgressZones percent={percent} zones={ltvZones(thresholds)} backgroundColor={background} />
      <View style={styles.info}>
        <BorrowLiquidationZonesInfo
          tooltipRef={tooltip}
          iconColor="textGray"
          {...resolveThresholds(thresholds)}
        />
      </View>
    </UiTouchable>
  )
}

const styles = StyleSheet.create({
  gauge: { alignItems: 'center', gap: 4, padding: 12, paddingBottom: 15 },
  value: { marginBottom: 12 },
  info: { position: 'absolute', top: 12, end: 12 },
})
