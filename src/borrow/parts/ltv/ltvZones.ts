import { balanceIsZero } from '@/core/decimal'

import type { LtvThresholds } from '../../data/creditLineRecords'

export type Percent = string | number | undefined

export interface GradientStop {
  /** From 0 at the zone's left end to 1 at its right end. */
  offset: number
  color: string
}

export interface ProgressZone {
  from: Percent
  to: Percent
  color?: string | readonly GradientStop[]
}

export interface ThresholdProps {
  liquidationRiskPercent?: Percent
  liquidationPercent?: Percent
}

/** "gray" and "white" name two colours of the theme; on anything else the gauge is transparent. */
export type GaugeBackground = 'gray' | 'white' | 'transparent'

export const gaugeColors = {
  gray: 'gaugeProgressBackground',
  white: 'background',
  transparent: 'transparent',
} as const

const ZONE_GAP = 5

export function thresholdProps(thresholds: LtvThresholds | undefined): ThresholdProps {
  return { liquidationRiskPercent: thresholds?.liquidation_risk, liquidationPercent: thresholds?.liquidation }
}

export function resolveThresholds({
  liquidationRiskPercent: risk,
  liquidationPercent: liquidation,
}: ThresholdProps) {
  return {
    liquidationRiskPercent: balanceIsZero(risk) ? 50 : risk,
    liquidationPercent: balanceIsZero(liquidation) ? 80 : liquidation,
  }
}

/** Safe, at risk, liquidated. The colours are the same in both themes. */
export function ltvZones(thresholds: ThresholdProps): ProgressZone[] {
  const { liquidationRiskPercent: risk, liquidationPercent: liquidation } = resolveThresholds(thresholds)
  return [
    {
      from: 0,
      to: risk,
      color: [
        { offset: 0, color: '#22C55E' },
        { offset: 0.7, color: '#77ED8B' },
        { offset: 1, color: '#FFAB00' },
      ],
    },
    {
      from: risk,
      to: liquidation,
      color: [
        { offset: 0, color: '#FFAB00' },
        { offset: 0.5, color: '#FFAC82' },
        { offset: 1, color: '#FF7246' },
      ],
    },
    { from: liquidation, to: 100, color: '#FF5630' },
  ]
}

function onScale(percent: Percent, otherwise: number): number {
  const value = Number.parseFloat(String(percent))
  return Math.min(100, Math.max(0, Number.isFinite(value) ? value : otherwise))
}

/** Where the zones and the marker stand on a bar. The marker moves over the zones' widths, without the gaps. */
export function layOutZones(barWidth: number, zones: readonly ProgressZone[], percent: Percent) {
  const room = barWidth - ZONE_GAP * (zones.length - 1)
  const spans = zones.map(({ from, to }) => Math.max(0, onScale(to, 100) - onScale(from, 0)))
  const whole = spans.reduce((sum, span) => sum + span, 0) || 1

  let next = 0
  const bars = zones.map(({ color }, index) => {
    const bar = { x: next, width: (room * (spans[index] ?? 0)) / whole, color }
    next += bar.width + ZONE_GAP
    return bar
  })
  return { bars, marker: (onScale(percent, 0) / 100) * room }
}
