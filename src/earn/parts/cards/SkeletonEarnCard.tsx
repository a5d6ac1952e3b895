/*
 * Imitates a flexible savings card while data loads, using the same frame so that padding and
 * corners agree. Changes to the layout of that card should be followed here, or the page will jump
 * when the data arrives.
 */
import { UiRow } from '@/ui/layout/UiRow'
import { flex1, flexAlignEnd } from '@/ui/theme/tokens'

import { EarnCardFrame } from './EarnCardFrame'
import { Bar } from '../Bar'
import { Beside } from '../Beside'
import { SkeletonDetailLine } from '../SkeletonDetailLine'

export function SkeletonEarnCard() {
  // No press handler is given, so the frame has no link role. The gap of 24 is the flexible
  // card's.
  return (
    <EarnCardFrame gap={24}>
      <Beside gap={12}>
        <Bar width={40} height={40} borderRadius={20} />
        <UiRow column offset={4} styleContainer={flex1}>
          <Bar width={50} height={19} />
          <Bar width={80} />
        </UiRow>
        <UiRow column offset={4} styleContainer={flexAlignEnd}>
          <Bar width={60} height={24} />
          <Bar width={50} height={20} />
        </UiRow>
      </Beside>
      <UiRow column offset={12}>
        <SkeletonDetailLine label={90} value={100} />
        <SkeletonDetailLine label={80} value={80} />
      </UiRow>
      <Bar height={48} borderRadius={12} />
    </EarnCardFrame>
  )
}

/** Keeps the place of a list of cards. */
export function SkeletonEarnCards() {
  // Three cards, whatever number will follow.
  return (
    <UiRow column offset={12}>
      <SkeletonEarnCard />
      <SkeletonEarnCard />
      <SkeletonEarnCard />
    </UiRow>
  )
}
