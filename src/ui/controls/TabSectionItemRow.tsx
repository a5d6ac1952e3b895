/*
 * Draws one row of a card: a logo on a round badge, with title and description beside it. Colours
 * arrive resolved, and without an iconColor the logo is left to its own default.
 */
import type { ComponentType } from 'react'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiText } from '@/ui/text/UiText'

export interface TabSectionItem {
  /** A drawing that takes a colour */
  logo: ComponentType<{ color?: string }>
  title: string
  description: string
}

export interface TabSectionItemRowProps {
  item: TabSectionItem
  isFirst?: boolean
  badgeColor: string
  borderColor?: string
  iconColor?: string
}

/**
 * memo compares item by reference, so an item changed in place is not drawn again; pass a new
 * object.
 */
export const TabSectionItemRow = memo(function TabSectionItemRow({
  item: { logo: Logo, title, description },
  isFirst = false,
  badgeColor,
  borderColor,
  iconColor,
}: TabSectionItemRowProps) {
  return (
    <View style={[styles.row, isFirst && styles.first, { borderTopColor: borderColor ?? 'transparent' }]}>
      <View style={[styles.badge, { backgroundColor: badgeColor }]}>
        <Logo color={iconColor} />
      </View>
      <View style={styles.texts}>
        <UiText size={16} font="medium">
          {title}
        </UiText>
        <UiText size={14}>{description}</UiText>
      </View>
    </View>
  )
})

/**
 * The top border keeps its width of 1 when transparent, so rows with and without a borderColor are
 * equally high.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 16,
    paddingTop: 16,
    paddingBottom: 16,
    paddingHorizontal: 12,
    borderTopWidth: 1,
  },
  // The tabs, or the edge of the card, already stand above it.
  first: { paddingTop: 24, borderTopWidth: 0 },
  badge: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 4 },
})
