/*
 * Draws a row of equally wide tabs, the selected one with a medium font, the text colour and a
 * line at its bottom edge. The owner holds the selection: a press reports the index, and nothing
 * moves until selectedIndex changes. Labels stay on one line and shrink, down to 0.7 of their
 * size, before they are cut off.
 */
import { StyleSheet, View } from 'react-native'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

export interface UiSegmentedControlProps {
  /** Labels, translated already */
  items: readonly string[]
  selectedIndex: number
  /** Told at each press, also of the selected tab */
  onChange?: (index: number) => void
  /** 50 high; otherwise as high as the labels need */
  fixedHeight?: boolean
  /** A line under the whole row */
  withBorder?: boolean
  testID?: string
}

export function UiSegmentedControl({
  items,
  selectedIndex,
  onChange,
  fixedHeight = true,
  withBorder = false,
  testID,
}: UiSegmentedControlProps) {
  const { colors } = useTheme()

  return (
    <View role="tablist" testID={testID} style={[styles.row, fixedHeight && styles.fixed]}>
      {withBorder && <View style={[styles.divider, { backgroundColor: colors.divider }]} />}
      {items.map((label, index) => {
        const selected = index === selectedIndex
        return (
          <UiTouchable
            key={index}
            role="tab"
            aria-selected={selected}
            onPress={() => onChange?.(index)}
            style={styles.tab}
          >
            <UiText
              center
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={0.7}
              font={selected ? 'medium' : 'regular'}
              color={selected ? 'text' : 'textGray'}
            >
              {label}
            </UiText>
            {selected && <View style={[styles.line, { backgroundColor: colors.primary }]} />}
          </UiTouchable>
        )
      })}
    </View>
  )
}

/**
 * The divider and the line have the same place and height. The divider comes first in the row, so
 * the selected tab paints its line over it. The minimum of 50 leaves 50 - 2 × 12 = 26 for a label,
 * and a higher one makes the row grow.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  fixed: { minHeight: 50 },
  tab: { flex: 1, paddingVertical: 12, paddingHorizontal: 4, justifyContent: 'center' },
  line: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 1 },
  divider: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 1 },
})
