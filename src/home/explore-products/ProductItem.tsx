/*
 * Draws one product as a tile, a coloured disc with an icon above the title, and lays an optional
 * badge over its corner. The tile and the badge are separate touchables side by side, so editing
 * can disable the one while the other still works. Both hand the product to their handler.
 */
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native'

import { i18n } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { shouldUseJapaneseNarrowLayout } from '@/ui/layout/narrowLayout'
import { UiText } from '@/ui/text/UiText'
import { lightHaptic } from '@/ui/theme/haptics'
import { useTheme } from '@/ui/theme/useTheme'

import { ProductIcon } from './ProductIcon'
import type { ExploreProduct } from '../data/exploreProductsSlice'

/**
 * Names what a press on the badge does, so 'remove' is the one reported as checked.
 */
export type ProductBadge = 'add' | 'remove'
export type ProductHandler = (product: ExploreProduct) => unknown

interface ProductItemProps {
  product: ExploreProduct
  onPress: ProductHandler
  editing?: boolean
  badge?: ProductBadge
  onBadgePress?: ProductHandler
}

/** Four tiles to a line. */
export const productGrid = { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 } as const satisfies ViewStyle
/**
 * Four cells of a quarter fill the line, so the space between them has to come from padding: a
 * column gap would push the fourth one down.
 */
export const productCell = { width: '25%', paddingHorizontal: 2 } as const satisfies ViewStyle

const DISC = 40
const BADGE = 20
const ONE_LINE_CHARACTERS = 6

export function ProductItem({ product, onPress, editing = false, badge, onBadgePress }: ProductItemProps) {
  const { t, locale } = useLocale()
  const { width } = useWindowDimensions()
  const { colors } = useTheme()
  // The colour name may be any text, so the lookup has to allow for undefined, which leaves the
  // disc without a background.
  const roles: Readonly<Partial<Record<string, string>>> = colors
  const title = i18n.find(product.title, { locale })
  // Spreading counts code points, so a character outside the basic plane counts once. In the
  // narrow Japanese layout six characters stay on one line and seven get two.
  const wraps = shouldUseJapaneseNarrowLayout(locale, width) && [...title].length > ONE_LINE_CHARACTERS

  // The haptic is not waited for, and the handler's result is passed back to the touchable.
  const press = (handler: ProductHandler | undefined) => () => {
    void lightHaptic()
    return handler?.(product)
  }

  return (
    <View style={productCell}>
      <UiTouchable role="link" disabled={editing} onPress={press(onPress)} style={styles.tile}>
        <View style={[styles.disc, { backgroundColor: roles[product.colorName] }]}>
          <ProductIcon name={product.iconName} size={20} />
        </View>
        <UiText
          size={12}
          center
          uppercase
          numberOfLines={wraps ? 2 : 1}
          adjustsFontSizeToFit
          style={wraps && styles.narrow}
        >
          {title}
        </UiText>
      </UiTouchable>
      {badge && (
        <UiTouchable
          role="checkbox"
          aria-checked={badge === 'remove'}
          aria-label={`${t('explore-products.sections.pinned')}: ${title}`}
          hitSlop={8}
          onPress={press(onBadgePress)}
          style={[
            styles.badge,
            { backgroundColor: badge === 'add' ? colors.primary : colors.secondaryButton },
          ]}
        >
          <Icon
            name={badge === 'add' ? 'plus' : 'x'}
            size={12}
            color={badge === 'add' ? 'lightText' : 'textGray'}
          />
        </UiTouchable>
      )}
    </View>
  )
}

const round = (size: number) =>
  ({
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
  }) as const

/**
 * The badge starts 8 to the side of the middle and ends at 28, while the disc reaches 20, so it
 * overhangs the edge by 8.
 */
const styles = StyleSheet.create({
  tile: { minHeight: 70, alignItems: 'center', gap: 8, paddingTop: 5 },
  disc: round(DISC),
  narrow: { maxWidth: 60 },
  badge: { ...round(BADGE), position: 'absolute', top: 0, start: '50%', marginStart: 8 },
})
