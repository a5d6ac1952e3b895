/*
 * Draws a rounded, theme-coloured box around content and either scrolls it or leaves that to the
 * children. With a scroll view, the header offset is handed to useScreenScroll by way of
 * CardScroll. Without one, it becomes the box's own top padding, so the room is asked for in one
 * place only.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { isAndroid } from '@/core/platform'
import { resolveColor, type Color } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

import { useHeaderOffset } from './screenOffsets'
import { useScreenScroll } from '../scroll/useScreenScroll'

interface CardBackgroundProps {
  children?: ReactNode
  scrollViewUsed?: boolean
  /**
   * Drops the 12 points at the sides; the header offset does not depend on it.
   */
  withoutPadding?: boolean
  withoutTopBorderRadius?: boolean
  withoutBottomBorderRadius?: boolean
  /** Android only: space above and below the card. */
  offsetForAndroid?: boolean
  /** Lets children draw outside the card. */
  overflowVisible?: boolean
  /** Fills the height that is left. */
  containerFlex1?: boolean
  backgroundColor?: Color
  withHeaderOffset?: boolean
  /** Stands inside a screen that keeps clear of the gesture area itself. */
  embedded?: boolean
  styleContainer?: StyleProp<ViewStyle>
}

/** The card that holds a screen's content. */
export function CardBackground({
  children,
  scrollViewUsed = true,
  withoutPadding = false,
  withoutTopBorderRadius = false,
  withoutBottomBorderRadius = false,
  offsetForAndroid = false,
  overflowVisible = false,
  containerFlex1 = true,
  backgroundColor,
  withHeaderOffset = false,
  embedded = false,
  styleContainer,
}: CardBackgroundProps) {
  const theme = useTheme()
  // Read whatever the props say, since a hook must not be called conditionally; only a card
  // without a scroll view uses it.
  const paddingTop = useHeaderOffset()

  // Later styles win. styleContainer can change the background, fill, padding and overflow, but
  // the squared corners and the Android margins come after it and hold.
  return (
    <View
      style={[
        styles.card,
        { backgroundColor: resolveColor(theme, backgroundColor ?? 'authBackground') },
        containerFlex1 && styles.fill,
        !withoutPadding && styles.padded,
        overflowVisible && styles.overflowing,
        !scrollViewUsed && withHeaderOffset && { paddingTop },
        styleContainer,
        withoutTopBorderRadius && styles.squareTop,
        withoutBottomBorderRadius && styles.squareBottom,
        offsetForAndroid && isAndroid && styles.apart,
      ]}
    >
      {scrollViewUsed ? (
        <CardScroll withHeaderOffset={withHeaderOffset} embedded={embedded}>
          {children}
        </CardScroll>
      ) : (
        children
      )}
    </View>
  )
}

/** By itself, so that a card without a scroll view says nothing about scrolling. */
function CardScroll({
  children,
  withHeaderOffset,
  embedded,
}: Pick<CardBackgroundProps, 'children' | 'withHeaderOffset' | 'embedded'>) {
  // An embedded card asks for no bottom offset, or the gesture area would be left free twice. The
  // grown style lets short content fill the scroll view's height, so children can stretch or
  // centre in it.
  const screenScroll = useScreenScroll({
    headerOffset: withHeaderOffset,
    bottomOffset: !embedded,
    contentContainerStyle: styles.grown,
  })
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...screenScroll}
    >
      {children}
    </ScrollView>
  )
}

/**
 * The hidden overflow is what clips children to the 20 point corners; with overflowVisible they
 * may cover them.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 20, overflow: 'hidden' },
  fill: { flex: 1 },
  padded: { paddingHorizontal: 12 },
  overflowing: { overflow: 'visible' },
  squareTop: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  squareBottom: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  apart: { marginTop: 60, marginBottom: 20 },
  grown: { flexGrow: 1 },
})
