import { Fragment, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiLink } from '@/ui/controls/UiLink'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { UiText } from '@/ui/text/UiText'
import { flexShrink1 } from '@/ui/theme/tokens'

import { GroundLine } from './GroundLine'

interface LatestTransactionsSectionProps<Item> {
  title: string
  viewAllLabel: string
  items: readonly Item[]
  isLoading: boolean
  renderItem: (item: Item, index: number) => ReactNode
  keyExtractor: (item: Item, index: number) => string
  onViewAllPress?: () => void
  skeletonItemsCount?: number
  hideWhenEmpty?: boolean
}

/** The newest entries of a history, with the way to all of them. */
export function LatestTransactionsSection<Item>({
  title,
  viewAllLabel,
  items,
  isLoading,
  renderItem,
  keyExtractor,
  onViewAllPress,
  skeletonItemsCount = 5,
  hideWhenEmpty = true,
}: LatestTransactionsSectionProps<Item>) {
  const loading = isLoading && items.length === 0
  if (!loading && items.length === 0 && hideWhenEmpty) return null

  const rows = loading
    ? Array.from({ length: skeletonItemsCount }, (_, index) => ({
        key: `latest-tx-skeleton-${index}`,
        content: <UiSkeleton loading height={48} borderRadius={0} />,
      }))
    : items.map((item, index) => ({ key: keyExtractor(item, index), content: renderItem(item, index) }))

  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <UiSkeleton loading={loading} width={180} height={20}>
          <UiText uppercase role="heading" color="textGray" style={flexShrink1}>
            {title}
          </UiText>
        </UiSkeleton>
        {onViewAllPress && (
          <UiSkeleton loading={loading} width={60} height={20}>
            <UiLink size={14} onPress={onViewAllPress}>
              {viewAllLabel}
            </UiLink>
          </UiSkeleton>
        )}
      </View>
      {rows.map(({ key, content }, index) => (
        <Fragment key={key}>
          {index > 0 && <GroundLine space={12} />}
          {content}
        </Fragment>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  section: { paddingTop: 32, paddingHorizontal: 8 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 20,
    marginBottom: 12,
  },
})
