import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'

import type { MessageKey } from '@/i18n/messageKey'
import { useLocale } from '@/i18n/useLocale'
import { DetailLines } from '@/ui/display/DetailLine'
import { UiTooltip, type UiTooltipHandle } from '@/ui/feedback/UiTooltip'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import type { Color, ColorRole } from '@/ui/theme/theme'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import type { ThresholdProps } from './ltvZones'

interface BorrowLiquidationZonesInfoProps extends ThresholdProps {
  iconColor?: Color
  withoutLtvZones?: boolean
  tooltipRef?: Ref<UiTooltipHandle>
}

export function BorrowLiquidationZonesInfo({
  iconColor,
  withoutLtvZones = false,
  tooltipRef,
  ...thresholds
}: BorrowLiquidationZonesInfoProps) {
  const { t } = useLocale()
  return (
    <UiTooltip
      ref={tooltipRef}
      withReferenceButton
      iconColor={iconColor}
      title={t('borrow.tooltips.liquidation-threshold.title')}
    >
      <UiRow column offset={24}>
        <UiText tx="borrow.tooltips.liquidation-threshold.description" />
        {!withoutLtvZones && <LtvZonesTable {...thresholds} />}
      </UiRow>
    </UiTooltip>
  )
}

function LtvZonesTable({ liquidationRiskPercent: risk, liquidationPercent: liquidation }: ThresholdProps) {
  return (
    <DetailLines color="card">
      <View style={styles.row}>
        <UiText tx="borrow.ltv-zones.zone" font="medium" style={flex1} />
        <UiText tx="borrow.ltv-zones.ltv-percent" font="medium" />
      </View>
      <Zone name="borrow.ltv-zones.safe" color="creditLtvZonesSafe" range={`<${risk}%`} />
      <Zone
        name="borrow.ltv-zones.liquidation-risk"
        color="creditLtvZonesWarning"
        range={`${risk}-${liquidation}%`}
      />
      <Zone
        name="borrow.ltv-zones.liquidation"
        color="creditLtvZonesLiquidationRisk"
        range={`${liquidation}-100%`}
      />
    </DetailLines>
  )
}

function Zone({ name, color, range }: { name: MessageKey; color: ColorRole; range: string }) {
  const { colors } = useTheme()
  return (
    <View style={styles.row}>
      <View style={[styles.dot, { backgroundColor: colors[color] }]} />
      <UiText tx={name} style={flex1} />
      <UiText>{range}</UiText>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
})
