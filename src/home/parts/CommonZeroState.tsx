/*
 * Lays out the introduction of an empty tab: picture, words, buttons and tabs scroll beneath a
 * header that the page draws itself. The header reports its height, which becomes the top padding
 * of the scrolled content, and the scroll position tells the header whether content has moved
 * under it. While the page is mounted the shared header of the tabs is hidden, and unmounting
 * brings it back.
 */
import { useEffectEvent, useLayoutEffect, useState, type ComponentType, type ReactNode } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { SvgProps } from 'react-native-svg'

import type { MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { MainPrivateHeader } from '@/shell/headers/MainPrivateHeader'
import { useTabBarBottomInset } from '@/shell/tabs/tabBarMeasures'
import { useSetTabsHeaderOptions } from '@/shell/tabs/TabsHeaderProvider'
import { TabSection, type TabSectionTab } from '@/ui/controls/TabSection'
import { BarOverContent } from '@/ui/layout/BarOverContent'
import { edgeBlurLayers } from '@/ui/layout/blurLayers'
import { CardBackground } from '@/ui/layout/CardBackground'
import { shouldUseJapaneseNarrowLayout } from '@/ui/layout/narrowLayout'
import { useHeaderOffset } from '@/ui/layout/screenOffsets'
import type { ScrollHandler } from '@/ui/scroll/useScreenScroll'
import { UiText } from '@/ui/text/UiText'
import { FLOATING_HEADER_TOP_OFFSET } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

interface CommonZeroStateProps {
  /**
   * Drawn at 100% of a box whose height follows from its aspect ratio, so the drawing has to scale
   * with the size it is given.
   */
  picture: ComponentType<SvgProps>
  title: MessageKey
  subtitle: MessageKey
  /** Of the page, of the icons and of the discs that they stand on. */
  colors: { background: string; icon: string; badge: string }
  /** What there is to gain, by area. */
  tabs: TabSectionTab[]
  onTabChange?: (index: number) => void
  /**
   * Laid in a row with gaps between them; a fragment with several buttons works as well as a
   * single one.
   */
  buttons: ReactNode
  /** Under the tabs. */
  bottom?: ReactNode
}

/**
 * The scroll offset has to be greater than this: at 4 the header still counts as unscrolled, at 5
 * as scrolled.
 */
const SURFACE_FROM = 4
/**
 * Goes into both the bar's own padding and the first estimate of its height. Change it in one
 * place only and the content would start at the wrong height until the bar is measured.
 */
const BELOW_HEADER = 8

/** The page of a tab in which the user has nothing yet: what it is for, and where to begin. */
export function CommonZeroState({
  picture: Picture,
  title,
  subtitle,
  colors,
  tabs,
  onTabChange,
  buttons,
  bottom,
}: CommonZeroStateProps) {
  const { locale } = useLocale()
  const theme = useTheme()
  const { top } = useSafeAreaInsets()
  const { width } = useWindowDimensions()
  // Keeps the last block clear of the tab bar when scrolled to the end.
  const paddingBottom = useTabBarBottomInset()
  const [scrolled, setScrolled] = useState(false)
  const usualHeight = useHeaderOffset() + BELOW_HEADER
  // The estimate serves the first render, so that the content doesn't start under the header. From
  // then on the height that `onHeight` reports counts; a later change of `usualHeight` has no
  // effect on this state.
  const [headerHeight, setHeaderHeight] = useState(usualHeight)
  // Takes the title down from 32 to 24 where the language and the width of the window call for it.
  const narrow = shouldUseJapaneseNarrowLayout(locale, width)
  useHiddenTabsHeader()

  // Runs many times during a scroll, but the state is a boolean: setting the value it already has
  // doesn't draw the page anew.
  const followScroll: ScrollHandler = ({ nativeEvent }) =>
    setScrolled(nativeEvent.contentOffset.y > SURFACE_FROM)

  return (
    <CardBackground
      scrollViewUsed={false}
      withoutPadding
      withoutTopBorderRadius
      withoutBottomBorderRadius
      backgroundColor={colors.background}
    >
      <BarOverContent
        place={{ paddingTop: top + FLOATING_HEADER_TOP_OFFSET, paddingBottom: BELOW_HEADER }}
        onHeight={setHeaderHeight}
        scrolled={scrolled}
        layers={edgeBlurLayers}
        fallbackColor={colors.background}
        over={
          <ScrollView
            bounces={false}
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={followScroll}
            contentContainerStyle={{ paddingTop: headerHeight, paddingBottom }}
          >
            <View style={styles.blocks}>
              <View style={styles.picture}>
                <Picture width="100%" height="100%" />
              </View>
              <View style={styles.beginning}>
                <View style={styles.words}>
                  <UiText tx={title} size={narrow ? 24 : 32} font="medium" center color="zeroStateText" />
                  <UiText tx={subtitle} center color="zeroStateText" />
                </View>
                <View style={styles.buttons}>{buttons}</View>
              </View>
              <View style={styles.tabs}>
                <TabSection
                  tabs={tabs}
                  onActiveIndexChange={onTabChange}
                  borderColor={colors.background}
                  badgeColor={colors.badge}
                  iconColor={colors.icon}
                />
                {bottom}
              </View>
            </View>
          </ScrollView>
        }
      >
        <View style={styles.header}>
          <MainPrivateHeader
            withContainer={false}
            buttonsBackgroundColor={theme.colors.pressedSecondaryButton}
          />
        </View>
      </BarOverContent>
    </CardBackground>
  )
}

/** The page has a header in its own colours. */
function useHiddenTabsHeader() {
  const setHeaderOptions = useSetTabsHeaderOptions()
  // As an effect event it sees the latest `setHeaderOptions` without being a dependency, so the
  // effect below runs on mounting and not after every render.
  const showHeader = useEffectEvent((headerShown: boolean) => setHeaderOptions({ headerShown }))
  // A layout effect runs before the screen is painted, so the two headers aren't seen together.
  // Without the cleanup the header would stay hidden after the page is gone.
  useLayoutEffect(() => {
    showHeader(false)
    return () => showHeader(true)
  }, [])
}

/**
 * The picture is 139 high at a width of 367 and scales from there. The words may be 375 wide,
 * padding included, which leaves 343 for the text.
 */
const styles = StyleSheet.create({
  blocks: { gap: 32, paddingTop: 24 },
  picture: { width: '100%', aspectRatio: 367 / 139 },
  beginning: { gap: 24 },
  words: { gap: 8, width: '100%', maxWidth: 343 + 2 * 16, paddingHorizontal: 16, alignSelf: 'center' },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  tabs: { marginHorizontal: 8, marginBottom: 4 },
  header: { paddingHorizontal: 8 },
})
