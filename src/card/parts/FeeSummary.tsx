import type { ReactNode } from 'react'

import type { Money } from '@/core/api/readers'
import { DetailLines } from '@/ui/display/DetailLine'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { formatAmount } from '@/ui/format/formatAmount'

export const feeText = (fee: Money | undefined) => (fee ? formatAmount(fee.amount, fee.asset) : '-')

/** Two lines on what a new card costs. The placeholder is as high as they are. */
export function FeeSummary({ loading, children }: { loading: boolean; children: ReactNode }) {
  return (
    <UiSkeleton loading={loading} height={64.2} borderRadius={8}>
      <DetailLines>{children}</DetailLines>
    </UiSkeleton>
  )
}
