import { UiSkeleton, type UiSkeletonProps } from '@/ui/display/UiSkeleton'

/** A placeholder for a line of text, unless its measures say otherwise. */
export function Bar({
  height = 14,
  borderRadius = 4,
  ...measures
}: Pick<UiSkeletonProps, 'width' | 'height' | 'borderRadius'>) {
  return <UiSkeleton loading height={height} borderRadius={borderRadius} {...measures} />
}
