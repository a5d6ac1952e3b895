/*
 * Shows a list of actions as rows in a sheet, each with an optional icon and a label. A press runs
 * the item's own `onPress` and nothing else. The module declaration below registers the menu as
 * the `selectMenu` kind, which ties that name to these props wherever a sheet is shown.
 */
import type { ComponentType } from 'react'
import { StyleSheet } from 'react-native'

import { isWeb } from '@/core/platform'
import { SheetFlatList } from '@/device/SheetHost'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

import { BottomSheetInner } from '../BottomSheetInner'

interface SelectMenuItem {
  label: string
  /**
   * Drawn 16 by 16 in the theme's text colour, which the component receives as `color`.
   */
  icon?: ComponentType<{ width: number; height: number; color: string }>
  onPress?: () => void
  disabled?: boolean
}

export interface BottomSheetSelectMenuProps {
  /**
   * Labels may repeat: the row key starts with the index. Reordering the list therefore changes
   * the keys and remounts the rows that moved.
   */
  list: readonly SelectMenuItem[]
}

/**
 * Merges into the `SheetKinds` interface, so the kind and its props are type-checked without
 * `sheetKinds` having to list them itself.
 */
declare module '../sheetKinds' {
  interface SheetKinds {
    selectMenu: BottomSheetSelectMenuProps
  }
}

/** A menu of actions. It stays open: an action closes it, or opens the next sheet in its place. */
export function BottomSheetSelectMenu({ list }: BottomSheetSelectMenuProps) {
  return (
    <BottomSheetInner>
      <SheetFlatList
        data={list}
        keyExtractor={(item, index) => `${index}-${item.label}`}
        renderItem={({ item }) => <MenuRow {...item} />}
        initialNumToRender={30}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
      />
    </BottomSheetInner>
  )
}

/**
 * `icon` is renamed to `Picture` because JSX treats only capitalised names as components.
 */
function MenuRow({ label, icon: Picture, onPress, disabled = false }: SelectMenuItem) {
  const { colors } = useTheme()

  return (
    <UiTouchable
      role="menuitem"
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, disabled && styles.disabled]}
    >
      {Picture && <Picture width={16} height={16} color={colors.text} />}
      <UiText style={styles.label}>{label}</UiText>
    </UiTouchable>
  )
}

/**
 * The list brings its own padding, and on the web it needs more: 16 above and below, against 0 and
 * 8 on a phone.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 8, paddingTop: isWeb ? 16 : 0, paddingBottom: isWeb ? 16 : 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 18, paddingHorizontal: 12 },
  label: { flex: 1 },
  disabled: { opacity: 0.5 },
})
