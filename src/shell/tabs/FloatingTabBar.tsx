/*
 * Draws the row of tab buttons that floats over the tab pages. FloatingTabBar translates the
 * labels, works out one font size that suits them all and hands each TabButton its share. A press
 * goes out through goToTab, and the new selection comes back as the open prop. Neither component
 * keeps state of its own.
 */
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { Icon } from '@/ui/icons/Icon'
import { useKeyboardState } from '@/ui/keyboard/useKeyboardState'
import { contentColumn } from '@/ui/layout/contentWidth'
import { UiText } from '@/ui/text/UiText'
import { lightHaptic } from '@/ui/theme/haptics'
import { useTheme } from '@/ui/theme/useTheme'

import { goToTab } from '../navigation'
import { BAR_HEIGHT, BAR_PADDING, BAR_SIDE, tabLabelSize, useTabBarBottom } from './tabBarMeasures'
import type { TabItem } from './tabs'

interface FloatingTabBarProps {
  tabs: TabItem[]
  /**
   * Must be the same object as its entry in the tabs prop, since the bar compares by identity.
   * Undefined, or a tab missing from that list, leaves no button selected.
   */
  open: TabItem | undefined
}

export function FloatingTabBar({ tabs, open }: FloatingTabBarProps) {
  const { t } = useLocale()
  const { colors } = useTheme()
  const { width, fontScale } = useWindowDimensions()
  const bottom = useTabBarBottom()
  // The pages end above the keyboard, where the bar would lie on the form.
  if (useKeyboardState().keyboardHeight > 0) return null

  const labels = tabs.map(({ label }) => t(label))
  // At width 375 and font scale 1, five tabs have (343 - 8) / 5 - 6 = 61 each, if the content
  // width sets no lower limit. A longest label of 7 ems then gives size 8.5, one of 5 ems the full
  // 10.
  const labelSize = tabLabelSize(labels, width, fontScale)
  return (
    <View pointerEvents="box-none" style={[styles.layer, { bottom }]}>
      <View role="tablist" style={[styles.bar, { backgroundColor: colors.authBackground }]}>
        {tabs.map((tab, index) => (
          <TabButton
            key={tab.name}
            tab={tab}
            label={labels[index]}
            labelSize={labelSize}
            selected={tab === open}
          />
        ))}
      </View>
    </View>
  )
}

interface TabButtonProps {
  tab: TabItem
  label: string | undefined
  labelSize: number
  selected: boolean
}

function TabButton({ tab, label, labelSize, selected }: TabButtonProps) {
  const { colors } = useTheme()
  const color = selected ? 'activeTab' : 'inactiveTab'

  function open() {
    void lightHaptic()
    goToTab(`/${tab.name}`)
  }

  return (
    <Pressable
      role="tab"
      aria-selected={selected}
      onPress={open}
      testID={`tab-${tab.name}`}
      style={[styles.item, selected && { backgroundColor: colors.secondaryButton }]}
    >
      <Icon name={selected ? tab.selectedIcon : tab.icon} size={20} color={color} />
      <UiText size={labelSize} lineHeight={12} font="medium" color={color} numberOfLines={1}>
        {label}
      </UiText>
    </Pressable>
  )
}

/**
 * The radii are half the heights: 28 of 56 for the bar, 24 of the 48 left inside its padding.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', start: 0, end: 0, paddingHorizontal: BAR_SIDE, zIndex: 1 },
  bar: {
    flexDirection: 'row',
    ...contentColumn,
    height: BAR_HEIGHT,
    padding: BAR_PADDING,
    borderRadius: 28,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.12)',
  },
  item: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2, borderRadius: 24 },
})
