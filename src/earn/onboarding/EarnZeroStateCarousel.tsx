/*
 * Presents earn in three slides, each a picture over a title and a description, in a carousel with
 * dots.
 */
import { StyleSheet, View } from 'react-native'

import { UiSimpleCarousel } from '@/ui/display/UiSimpleCarousel'
import { UiText } from '@/ui/text/UiText'
import Calendar from '@assets/illustrations/earn-calendar.svg'
import Interest from '@assets/illustrations/earn-interest.svg'
import Shield from '@assets/illustrations/earn-shield.svg'

/**
 * The id is also part of the message keys: `2` leads to `earn.zero-state.carousel.slide2.title`. A
 * new slide therefore needs messages under its id, and renumbering one changes its text.
 */
const slides = [
  { id: '1', Picture: Interest },
  { id: '2', Picture: Calendar },
  { id: '3', Picture: Shield },
] as const

export function EarnZeroStateCarousel() {
  return (
    <View style={styles.block}>
      <UiSimpleCarousel
        data={slides}
        offsetToDots={24}
        renderItem={({ item: { id, Picture } }) => (
          <View style={styles.slide}>
            <Picture width={166} height={102} aria-hidden />
            <View style={styles.texts}>
              <UiText tx={`earn.zero-state.carousel.slide${id}.title`} size={20} font="medium" center />
              <UiText tx={`earn.zero-state.carousel.slide${id}.description`} color="textGray" center />
            </View>
          </View>
        )}
      />
    </View>
  )
}

/**
 * The block takes at least 284 even when a slide's text is short, and grows for longer
 * translations.
 */
const styles = StyleSheet.create({
  block: { minHeight: 284 },
  slide: { alignItems: 'center', gap: 24 },
  texts: { maxWidth: 320, gap: 16 },
})
