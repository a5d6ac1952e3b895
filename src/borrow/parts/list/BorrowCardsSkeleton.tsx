import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { UiRow } from '@/ui/layout/UiRow'

export function BorrowCardsSkeleton({ count }: { count: number }) {
  return (
    <UiRow column offset={12}>
      {Array.from({ length: count }, (_, index) => (
        <UiSkeleton key={index} loading height={290} borderRadius={16} />
      ))}
    </UiRow>
  )
}
