/*
 * Draws a card of fixed width with a title, a text and a button, or a skeleton in its place. While
 * loading, the texts are laid out but transparent and hidden from screen readers, and the button
 * and the background colour are left out. The skeleton is then stretched over the whole card.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { UiText } from '@/ui/text/UiText'
import type { ColorRole } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

/**
 * Shared by the card and its skeleton, so that the two stay equally wide.
 */
const WIDTH = 222
const MIN_HEIGHT = 164

interface RecommendedCardProps {
  background: ColorRole
  /** Between the title and the text. */
  titleOffset: number
  loading?: boolean
  title: string
  text: string
  button: ReactNode
}

export function RecommendedCard({
  background,
  titleOffset,
  loading,
  title,
  text,
  button,
}: RecommendedCardProps) {
  const { colors } = useTheme()
  return (
    <View style={[styles.card, !loading && { backgroundColor: colors[background] }]}>
      {/* Unseen, the texts still give the skeleton the height of what comes, in any language. */}
      <View aria-hidden={loading} style={[{ gap: titleOffset }, loading && styles.unseen]}>
        <UiText size={16} font="medium" color="bannerText">
          {title}
        </UiText>
        <UiText size={12} color="bannerText">
          {text}
        </UiText>
      </View>
      <View style={styles.button}>{!loading && button}</View>
      <UiSkeleton
        loading={loading}
        width={WIDTH}
        height="auto"
        borderRadius={16}
        style={StyleSheet.absoluteFill}
      />
    </View>
  )
}

/**
 * The button's box keeps a height of 32 even while it is empty, which holds room for the button
 * during loading.
 */
const styles = StyleSheet.create({
  card: {
    width: WIDTH,
    minHeight: MIN_HEIGHT,
    justifyContent: 'space-between',
    gap: 16,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderRadius: 16,
  },
  unseen: { opacity: 0 },
  button: { alignSelf: 'flex-start', maxWidth: '100%', minHeight: 32 },
})
