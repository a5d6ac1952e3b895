/*
 * Stacks titled sections, each a rounded box of rows that may mix pictures with menu items.
 * Sections and rows are keyed by their place, so a row that moves does not take its state along.
 */
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
} from 'react-native'

import { borderRadiusItems } from '@/ui/theme/tokens'

import { UiMenuItem, type UiMenuItemProps } from './UiMenuItem'
import { UiSectionTitle } from './UiSectionTitle'

interface SectionMenuImage {
  /**
   * The mere presence of this key makes an entry a picture. Anything else is spread into
   * `UiMenuItem`, so menu items must not have a `source` of their own.
   */
  source: ImageSourcePropType
  style?: StyleProp<ImageStyle>
}

export interface MenuSection {
  title: string
  items: readonly (SectionMenuImage | UiMenuItemProps)[]
}

export function UiSectionMenu({ sections }: { sections: readonly MenuSection[] }) {
  return (
    <View style={styles.sections}>
      {sections.map((section, index) => (
        <View key={index}>
          <UiSectionTitle title={section.title} />
          <View style={[borderRadiusItems.styles, styles.items]}>
            {section.items.map((item, position) =>
              'source' in item ? (
                <Image key={position} aria-hidden source={item.source} style={item.style} />
              ) : (
                <UiMenuItem key={position} {...item} />
              ),
            )}
          </View>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ sections: { gap: 40 }, items: { gap: 2 } })
