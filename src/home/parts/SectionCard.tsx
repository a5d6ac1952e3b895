/*
 * Gives the product sections of the home tab a common plate, and their rows a common spacing with
 * lines between them.
 */
import { Children, Fragment, type ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { CardBackground } from '@/ui/layout/CardBackground'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'

interface SectionCardProps {
  children: ReactNode
  /**
   * Comes after the card's own style, so it can override the paddings.
   */
  style?: StyleProp<ViewStyle>
  testID: string
}

/** The plate of a product on the home tab. */
export function SectionCard({ children, style, testID }: SectionCardProps) {
  return (
    <View style={styles.place} testID={testID}>
      <CardBackground
        scrollViewUsed={false}
        containerFlex1={false}
        backgroundColor="background"
        styleContainer={[styles.card, style]}
      >
        {children}
      </CardBackground>
    </View>
  )
}

/** The rows of such a plate, with lines between them. */
export function SectionRows({ children }: { children: ReactNode }) {
  // Three rows get two lines, as the first has none above it. The index also counts null and
  // false, and takes a fragment as one row: pass each row as a child of its own.
  return (
    <View style={styles.rows}>
      {Children.map(children, (row, index) => (
        <Fragment>
          {index > 0 && <ListSeparatorComponent color="divider" />}
          {row}
        </Fragment>
      ))}
    </View>
  )
}

/**
 * `satisfies` checks the style while `as const` keeps the literal values that a style needs.
 */
export const sectionRow = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 12,
  paddingVertical: 16,
} as const satisfies ViewStyle

const styles = StyleSheet.create({
  place: { marginHorizontal: 8 },
  card: { paddingTop: 22, paddingBottom: 24 },
  rows: { paddingVertical: 8 },
})
