/*
 * Draws one section of products: a heading, the grid of tiles and, while editing, badges, empty
 * slots and the note that the slots are full. It keeps no state: the caller gives the list and
 * decides on each badge, and presses go back through the two handlers.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'

import { productCell, productGrid, ProductItem, type ProductBadge, type ProductHandler } from './ProductItem'
import type { ExploreProduct, ExploreProductSection } from '../data/exploreProductsSlice'

interface ProductsSectionProps {
  /**
   * The section's `title` is at once the message key of the heading and the test ID of the whole
   * block.
   */
  section: ExploreProductSection
  onPressProduct: ProductHandler
  editing: boolean
  /** Asked, like the slots and their message, only while editing. */
  getBadge: (product: ExploreProduct) => ProductBadge | undefined
  onBadgePress: ProductHandler
  /**
   * How many placeholders follow the tiles: with six of eight pinned, two.
   */
  emptySlotsCount?: number
  showSlotsFullMessage?: boolean
  titleRight?: ReactNode
  /** Shows also without products. */
  forceVisible?: boolean
}

export function ProductsSection({
  section: { title, list },
  onPressProduct,
  editing,
  getBadge,
  onBadgePress,
  emptySlotsCount = 0,
  showSlotsFullMessage = false,
  titleRight,
  forceVisible = false,
}: ProductsSectionProps) {
  const { t } = useLocale()
  // `forceVisible` keeps the pinned section on the page when its last product is removed in an
  // edit, so its eight empty slots remain in view.
  if (list.length === 0 && !forceVisible) return null

  return (
    <View style={styles.section} testID={title}>
      <View style={styles.title}>
        <UiText tx={title} role="heading" size={16} font="medium" style={flex1}>
          {title}
        </UiText>
        {titleRight}
      </View>
      <View style={productGrid}>
        {list.map((product) => (
          <ProductItem
            key={product.title}
            product={product}
            onPress={onPressProduct}
            editing={editing}
            badge={editing ? getBadge(product) : undefined}
            onBadgePress={onBadgePress}
          />
        ))}
        {editing && Array.from({ length: emptySlotsCount }, (_, index) => <EmptyPinnedSlot key={index} />)}
      </View>
      {editing && showSlotsFullMessage && (
        <UiNotification type="info-alt" message={t('explore-products.slots-full')} />
      )}
    </View>
  )
}

/**
 * Takes the same cell style as the grid's other places. The slots are interchangeable, so their
 * index will do as a key.
 */
function EmptyPinnedSlot() {
  return (
    <View style={productCell} testID="empty-pinned-slot">
      <UiSkeleton loading height={70} borderRadius={16} />
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: 16 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
})
