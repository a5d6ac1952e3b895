/*
 * Shows the rows of one tab on a card, with a segmented control above them when there is more than
 * one tab. The index comes from the owner if it passes activeIndex, and from own state otherwise.
 * That index picks both the marked tab and the items, whose colours are resolved from the theme
 * here, so the rows get plain strings.
 */
import { memo, useState } from 'react'

import { UiSegmentedControl } from '@/ui/choices/UiSegmentedControl'
import { CardBackground } from '@/ui/layout/CardBackground'
import { resolveColor, type Color } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

import { TabSectionItemRow, type TabSectionItem } from './TabSectionItemRow'

export interface TabSectionTab {
  /** Translated already */
  label: string
  items: readonly TabSectionItem[]
}

export interface TabSectionProps {
  tabs?: readonly TabSectionTab[]
  initialIndex?: number
  /** The shown tab, when the owner holds it */
  activeIndex?: number
  onActiveIndexChange?: (index: number) => void
  badgeColor?: Color
  borderColor?: Color
  iconColor?: Color
}

const noTabs: readonly TabSectionTab[] = []

export const TabSection = memo(function TabSection({
  tabs = noTabs,
  initialIndex = 0,
  activeIndex,
  onActiveIndexChange,
  badgeColor,
  borderColor,
  iconColor,
}: TabSectionProps) {
  const theme = useTheme()
  const [ownIndex, setOwnIndex] = useState(initialIndex)
  // 0 is a held index too, which ?? keeps and || would pass over. An index without a tab draws no
  // rows.
  const index = activeIndex ?? ownIndex

  return (
    <CardBackground scrollViewUsed={false} withoutPadding containerFlex1={false} backgroundColor="background">
      {tabs.length > 1 && (
        <UiSegmentedControl
          items={tabs.map((tab) => tab.label)}
          selectedIndex={index}
          fixedHeight={false}
          withBorder
          onChange={(pressed) => {
            // Stored even when the owner holds the index; if activeIndex goes away later, the last
            // pressed tab shows.
            setOwnIndex(pressed)
            onActiveIndexChange?.(pressed)
          }}
        />
      )}
      {tabs[index]?.items.map((item, position) => (
        <TabSectionItemRow
          key={`${index}-${position}`}
          item={item}
          isFirst={position === 0}
          badgeColor={resolveColor(theme, badgeColor ?? 'infoLabelBackground')}
          borderColor={borderColor && resolveColor(theme, borderColor)}
          iconColor={iconColor && resolveColor(theme, iconColor)}
        />
      ))}
    </CardBackground>
  )
})
