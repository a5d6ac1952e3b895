/*
 * Imitates a details page while it loads: a centred icon with three lines, two detail lines and a
 * button.
 */
import { UiRow } from '@/ui/layout/UiRow'
import { flexAlignCenter } from '@/ui/theme/tokens'

import { Bar } from '../Bar'
import { SkeletonDetailLine } from '../SkeletonDetailLine'

export function SkeletonEarnDetails() {
  // The side padding comes from DetailsPage, which draws this in place of its sections. A radius
  // of 28 on a 56 square makes a circle.
  return (
    <UiRow column offset={24} offsetTop={16}>
      <UiRow column offset={16} styleContainer={flexAlignCenter}>
        <Bar width={56} height={56} borderRadius={28} />
        <Bar width={100} />
        <Bar width={180} height={32} borderRadius={6} />
        <Bar width={100} height={16} />
      </UiRow>
      <UiRow column offset={12}>
        <SkeletonDetailLine label={120} value={80} />
        <SkeletonDetailLine label={100} value={80} />
      </UiRow>
      <Bar height={48} borderRadius={12} />
    </UiRow>
  )
}
