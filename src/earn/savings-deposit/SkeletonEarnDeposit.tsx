import { useHeaderOffset } from '@/ui/layout/screenOffsets'
import { UiRow } from '@/ui/layout/UiRow'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { flexAlignCenter, flexJustifyBetween } from '@/ui/theme/tokens'

import { Bar } from '../parts/Bar'
import { SkeletonDetailLine } from '../parts/SkeletonDetailLine'

export function SkeletonEarnDeposit() {
  const top = useHeaderOffset()
  return (
    <UiScreenContainer.ContentRow column offset={24} offsetTop={top + 16} offsetLeft={12} offsetRight={12}>
      <UiRow column offset={8} offsetBottom={16} styleContainer={flexAlignCenter}>
        <Bar width={32} height={32} borderRadius={16} />
        <Bar width={60} height={20} />
      </UiRow>
      <Bar height={40} borderRadius={20} />
      <UiRow column offset={16}>
        <SkeletonDetailLine label={120} value={60} height={14} />
        <SkeletonDetailLine label={100} value={80} height={14} />
      </UiRow>
      <UiRow column offset={12}>
        <Bar height={56} borderRadius={12} />
        <UiRow styleContainer={flexJustifyBetween}>
          {[0, 1, 2, 3].map((button) => (
            <Bar key={button} width="23%" height={36} borderRadius={8} />
          ))}
        </UiRow>
      </UiRow>
    </UiScreenContainer.ContentRow>
  )
}
