import { UiRow } from '@/ui/layout/UiRow'
import { flexJustifyBetween } from '@/ui/theme/tokens'

import { Bar } from './Bar'

/** Keeps the place of a label and its value, given their widths. */
export function SkeletonDetailLine({
  label,
  value,
  height = 16,
}: {
  label: number
  value: number
  height?: number
}) {
  return (
    <UiRow styleContainer={flexJustifyBetween}>
      <Bar width={label} height={height} />
      <Bar width={value} height={height} />
    </UiRow>
  )
}
