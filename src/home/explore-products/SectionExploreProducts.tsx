/*
 * Draws the pinned products as plain tiles, without badges or editing, under a heading with a link
 * to the full catalogue.
 */
import { StyleSheet, View } from 'react-native'

import { navigateToProducts } from '@/shell/navigation'
import { UiLink } from '@/ui/controls/UiLink'

import { productGrid, ProductItem } from './ProductItem'
import { useExploreProducts } from './useExploreProducts'
import { useOpenProduct } from './useOpenProduct'
import { SectionHeading } from '../parts/SectionHeading'

/** The user's shortcuts on the home tab. */
export function SectionExploreProducts() {
  // This call has an edit state of its own, so an unfinished edit on the products page doesn't
  // show here. A saved one does, through the store.
  const { pinnedProducts } = useExploreProducts()
  const openProduct = useOpenProduct()

  return (
    <View style={styles.section} testID="home-explore-products">
      <SectionHeading title="explore-products.section-title" inset={8}>
        <UiLink size={14} onPress={() => navigateToProducts()}>
          explore-products.view-all
        </UiLink>
      </SectionHeading>
      <View style={productGrid}>
        {pinnedProducts.map((product) => (
          <ProductItem key={product.title} product={product} onPress={openProduct} />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ section: { gap: 16, marginHorizontal: 8 } })
