/*
 * Draws a row of equal tabs in a tinted strip and marks the one at selectedIndex with the ground
 * colour. It keeps no state: a press only reports its index through onChange, and the mark moves
 * when the owner passes a new selectedIndex. An index outside items marks no tab.
 */
import { StyleSheet, View } from 'react-native'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

export interface UiPillTabsProps {
  /** Labels, translated already */
  items: readonly string[]
  selectedIndex: number
  /** Told at each press, also of the selected tab */
  onChange?: (index: number) => void
}

export function UiPillTabs({ items, selectedIndex, onChange }: UiPillTabsProps) {
  const { colors } = useTheme()

  return (
    <View role="tablist" style={[styles.strip, { backgroundColor: colors.pillTabBackground }]}>
      {items.map((label, index) => {
        const selected = index === selectedIndex
        return (
          <UiTouchable
            key={index}
            role="tab"
            aria-selected={selected}
            hitSlop={{ top: 6, bottom: 6 }}
            onPress={() => onChange?.(index)}
            style={[styles.tab, selected && { backgroundColor: colors.background }]}
          >
            <UiText center lineHeight={20}>
              {label}
            </UiText>
          </UiTouchable>
        )
      })}
    </View>
  )
}

/**
 * One line of text makes a tab 20 + 2 × 6 = 32 high; the hitSlop asks for 6 more above and below,
 * 44 in all.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', padding: 2, borderRadius: 8 },
  tab: { flex: 1, padding: 6, borderRadius: 8, justifyContent: 'center' },
})
