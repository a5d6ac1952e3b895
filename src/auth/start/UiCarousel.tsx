import { useRef, useState } from 'react'
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'

import { Pager, type PagerRef } from '@/device/Pager'
import { swipeOnBoardingAnalytics } from '@/integrations/analytics/taps'
import { PageDots } from '@/ui/display/PageDots'
import { UI_SCREEN_CONTENT_MAX_WIDTH } from '@/ui/layout/contentWidth'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'

import type { Slide } from './slides'
import { useAutoTurn } from './useAutoTurn'

interface UiCarouselProps {
  slides: readonly Slide[]
  /** A picture was tapped. */
  onPress: () => void
  /** Seconds until the next slide comes by itself; 0 for never. */
  auto?: number
  /** The most that a picture may take of the height. */
  pictureHeight?: number
}

export function UiCarousel({ slides, onPress, auto = 0, pictureHeight = Infinity }: UiCarouselProps) {
  const pager = useRef<PagerRef>(null)
  const [page, setPage] = useState(0)
  /** The page that comes by itself: only the user's own turns are told to analytics. */
  const coming = useRef<number>(undefined)
  const { width } = useWindowDimensions()
  const maxHeight = Math.min(width, pictureHeight, UI_SCREEN_CONTENT_MAX_WIDTH ?? Infinity)

  const autoTurn = useAutoTurn({
    seconds: auto,
    page,
    turn() {
      coming.current = (page + 1) % slides.length
      pager.current?.setPage(coming.current)
    },
  })

  function reach(reached: number) {
    if (reached !== page && reached !== coming.current) swipeOnBoardingAnalytics(reached)
    coming.current = undefined
    setPage(reached)
  }

  return (
    <View style={flex1}>
      <Pager
        ref={pager}
        onPage={reach}
        onTouchStart={autoTurn.hold}
        onTouchEnd={autoTurn.release}
        style={flex1}
      >
        {slides.map(({ name, Picture, title, text }) => (
          <ScrollView
            key={name}
            bounces={false}
            overScrollMode="never"
            showsVerticalScrollIndicator={false}
            onScrollBeginDrag={autoTurn.hold}
            onScrollEndDrag={autoTurn.release}
            contentContainerStyle={styles.slide}
          >
            <Pressable
              accessible={false}
              focusable={false}
              aria-hidden
              onPress={() => {
                autoTurn.rest()
                onPress()
              }}
              style={[styles.picture, { maxHeight }]}
              testID={`start-slide-${name}`}
            >
              <Picture width="100%" height="100%" />
            </Pressable>
            <View style={styles.words}>
              <UiText tx={title} size={24} font="medium" center role="heading" />
              <UiText tx={text} center />
            </View>
          </ScrollView>
        ))}
      </Pager>
      <PageDots count={slides.length} active={page} />
    </View>
  )
}

const styles = StyleSheet.create({
  slide: { flexGrow: 1, justifyContent: 'center', alignItems: 'center' },
  // Gives way to the words where the window is low.
  picture: { width: '100%', flexGrow: 1, flexShrink: 1, flexBasis: 0, minHeight: 100 },
  words: { width: '100%', maxWidth: 370, minHeight: 140, paddingHorizontal: 16, gap: 12 },
})
