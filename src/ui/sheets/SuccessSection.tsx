/*
 * Lays out the end of a flow as one centred column: picture, title, then whichever of description,
 * text and buttons the caller has given. The title goes through `SheetTitle`, which makes it a
 * header for screen readers. Locale and window width together decide whether the buttons share a
 * row or stand one above the other. Presses go straight to the caller's handlers, so closing the
 * sheet or moving on is up to them.
 */
import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { LabelGroup } from '@/ui/controls/LabelGroup'
import { UiButton } from '@/ui/controls/UiButton'
import { shouldUseJapaneseNarrowLayout } from '@/ui/layout/narrowLayout'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

import { SheetTitle } from './SheetTitle'
import { SuccessImg } from './SuccessImg'

export interface SuccessSectionProps {
  /** For a moment that has a picture of its own. */
  picture?: ReactNode
  title: string
  description?: ReactNode
  /** One text, or several as a list with bullets. */
  text?: string | readonly string[]
  /**
   * The label decides whether a button is drawn, not its handler. With neither label given, the
   * whole button row is left out, and with it the gap above.
   */
  buttonText?: string
  onPress?: () => void
  /**
   * Comes before the main button: at the start of a shared row, or on top when the two are
   * stacked.
   */
  buttonTextSecondButton?: string
  onPressSecondButton?: () => void
  /** Tells the bullets of one section from those of the section it replaces. */
  supplementKey?: string
}

/** What a flow ends with: the picture, what has happened, and where to go from here. */
export function SuccessSection({
  picture = <SuccessImg />,
  title,
  description,
  text,
  buttonText,
  onPress,
  buttonTextSecondButton,
  onPressSecondButton,
  supplementKey = '',
}: SuccessSectionProps) {
  const { locale } = useLocale()
  const { width } = useWindowDimensions()
  const stacked = shouldUseJapaneseNarrowLayout(locale, width)
  // In a row, `flex: 1` gives both buttons half the width, or a lone one all of it. Stacked, the
  // main axis is vertical and the same style would share out height instead, so the cells go
  // without it.
  const cell = stacked ? undefined : styles.share

  // `text` takes one of two forms: a non-empty string becomes a centred paragraph, an array
  // becomes one bullet per item. Bullet keys join `supplementKey` and the index, so with "a" two
  // items get "a-0" and "a-1"; a new `supplementKey` mounts fresh bullets instead of reusing the
  // old ones.
  return (
    <View style={styles.section}>
      {picture}
      <SheetTitle>
        <UiText size={20} font="medium" center style={styles.title}>
          {title}
        </UiText>
      </SheetTitle>
      {description ? (
        <View style={styles.description}>
          <UiText center>{description}</UiText>
        </View>
      ) : null}
      {typeof text === 'string' && text !== '' ? (
        <View style={styles.wide}>
          <UiText center>{text}</UiText>
        </View>
      ) : null}
      {typeof text === 'object' && (
        <View style={[styles.wide, styles.list]}>
          {text.map((item, index) => (
            <Bullet key={`${supplementKey}-${index}`} text={item} />
          ))}
        </View>
      )}
      {(buttonText || buttonTextSecondButton) && (
        <LabelGroup>
          <View style={[styles.wide, styles.buttons, !stacked && styles.sideBySide]}>
            {buttonTextSecondButton ? (
              <View style={cell}>
                <UiButton type="secondary" fullWidth onPress={onPressSecondButton}>
                  {buttonTextSecondButton}
                </UiButton>
              </View>
            ) : null}
            {buttonText ? (
              <View style={cell}>
                <UiButton fullWidth onPress={onPress}>
                  {buttonText}
                </UiButton>
              </View>
            ) : null}
          </View>
        </LabelGroup>
      )}
    </View>
  )
}

/**
 * The dot sits in a box of fixed size at the top of the row and the text takes the remaining
 * width, so wrapped lines align with the text and not with the dot.
 */
function Bullet({ text }: { text: string }) {
  const { colors } = useTheme()

  return (
    <View style={styles.item}>
      <View style={styles.bullet}>
        <View style={[styles.dot, { backgroundColor: colors.link }]} />
      </View>
      <UiText style={styles.share}>{text}</UiText>
    </View>
  )
}

/**
 * `share` serves both the bullet text and the button cells, so changing it affects both. The dot
 * is a circle because its radius of 4 is half its side of 8.
 */
const styles = StyleSheet.create({
  section: { alignItems: 'center', gap: 24, paddingTop: 24 },
  title: { lineHeight: 24 },
  description: { paddingHorizontal: 16 },
  wide: { width: '100%' },
  list: { gap: 12 },
  item: { flexDirection: 'row', gap: 2 },
  bullet: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4 },
  share: { flex: 1 },
  buttons: { gap: 16 },
  sideBySide: { flexDirection: 'row' },
})
