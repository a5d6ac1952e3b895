import { useRef, useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { Pager, type PagerRef } from '@/device/Pager'

import { PageDots } from './PageDots'

interface CarouselFooterContext {
  activeIndex: number
  isFirst: boolean
  isLast: boolean
  /** Moves to a page; does nothing for an index outside the pages. */
  goToSlide: (index: number) => void
  goToNext: () => void
  goToPrev: () => void
}

export interface UiSimpleCarouselProps<Item> {
  data: readonly Item[]
  renderItem: (entry: { item: Item }) => ReactNode
  /** Added to the style of the pager, which is as high as its highest page and fills what room there is. */
  itemStyle?: StyleProp<ViewStyle>
  /** Space between two pages */
  offset?: number
  renderFooter?: (context: CarouselFooterContext) => ReactNode
  /** Space between pages, dots and footer */
  offsetToDots?: number
}

export function UiSimpleCarousel<Item>({
  data,
  renderItem,
  itemStyle,
  offset = 0,
  renderFooter,
  offsetToDots = 32,
}: UiSimpleCarouselProps<Item>) {
  const pager = useRef<PagerRef>(null)
  const [activeIndex, setActiveIndex] = useState(0)
  const [heights, setHeights] = useState<Readonly<Record<number, number>>>({})

  if (data.length === 0) return null

  const last = data.length - 1
  const height = Math.max(0, ...Object.values(heights))
  const goToSlide = (index: number) => {
    if (index >= 0 && index <= last) pager.current?.setPage(index)
  }

  return (
    // Until its height is known, what stands below the pages would jump.
    <View style={[styles.carousel, { gap: offsetToDots, opacity: height > 0 ? 1 : 0 }]}>
      <Pager
        ref={pager}
        pageMargin={offset}
        onPage={setActiveIndex}
        style={[styles.pager, { flexBasis: height }, itemStyle]}
      >
        {data.map((item, index) => (
          <ScrollView
            key={index}
            bounces={false}
            overScrollMode="never"
            showsVerticalScrollIndicator={false}
            onContentSizeChange={(_, height) => setHeights((known) => ({ ...known, [index]: height }))}
          >
            {renderItem({ item })}
          </ScrollView>
        ))}
      </Pager>
      <PageDots count={data.length} active={activeIndex} />
      {renderFooter && (
        <Footer
          render={renderFooter}
          activeIndex={activeIndex}
          isFirst={activeIndex === 0}
          isLast={activeIndex === last}
          goToSlide={goToSlide}
          goToNext={() => goToSlide(Math.min(activeIndex + 1, last))}
          goToPrev={() => goToSlide(Math.max(activeIndex - 1, 0))}
        />
      )}
    </View>
  )
}

interface FooterProps extends CarouselFooterContext {
  render: (context: CarouselFooterContext) => ReactNode
}

function Footer({ render, ...context }: FooterProps) {
  return render(context)
}

const styles = StyleSheet.create({
  carousel: { width: '100%', flexGrow: 1, flexShrink: 1 },
  pager: { flexGrow: 1, flexShrink: 1 },
})
