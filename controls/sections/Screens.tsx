/*
 * Builds two small screens inside the page, one with a plain header and one with a floating search
 * bar as well. Both use the same component, which reads the scroll state and decides what lies
 * under the header. Each stands in a provider of its own.
 */
import { StyleSheet, View } from 'react-native'

import { UiButton } from '@/ui/controls/UiButton'
import { UiNavigationButton } from '@/ui/controls/UiNavigationButton'
import { Icon } from '@/ui/icons/Icon'
import { Search } from '@/ui/inputs/Search'
import { CardBackground } from '@/ui/layout/CardBackground'
import { FloatingTopBar } from '@/ui/layout/FloatingTopBar'
import { UiHeader } from '@/ui/layout/UiHeader'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { HeaderScrollSurface } from '@/ui/scroll/HeaderScrollSurface'
import { ScrollEdgeProvider, useRouteScrollEdge } from '@/ui/scroll/scrollEdge'
import { UiText } from '@/ui/text/UiText'
import {
  FLOATING_HEADER_TOP_OFFSET,
  HEADER_SURFACE_OVERHANG,
  headerOverlay,
  ROUTER_HEADER_HEIGHT,
} from '@/ui/theme/tokens'

import { Section } from '../Section'

/** Scroll it: the surface under header and bar fades in. */
export function Screens() {
  // One provider for each screen keeps their scroll states apart. A shared one would tie the
  // header of one screen to the scrolling of the other.
  return (
    <>
      <Section title="A screen with its header">
        <ScrollEdgeProvider>
          <SmallScreen />
        </ScrollEdgeProvider>
      </Section>
      <Section title="A screen with a floating bar">
        <ScrollEdgeProvider>
          <SmallScreen withBar />
        </ScrollEdgeProvider>
      </Section>
    </>
  )
}

function SmallScreen({ withBar = false }: { withBar?: boolean }) {
  // The hook is called here and not in `Screens`, because a component cannot read the context of
  // providers that it renders itself.
  const { scrolled } = useRouteScrollEdge()
  // Built once and placed in one of two ways: handed to the floating bar as `over`, or put
  // straight into the container. The twenty rows are far taller than the frame, so there is
  // something to scroll.
  const content = (
    <CardBackground withHeaderOffset>
      {Array.from({ length: 20 }, (_, index) => (
        <UiText key={index} style={styles.row}>{`Row ${index + 1}`}</UiText>
      ))}
      <UiButton fullWidth>Continue</UiButton>
    </CardBackground>
  )

  // The order of the children matters where they overlap, as later ones are painted above earlier
  // ones: content, then surface, then header. With the bar, this component draws no surface of its
  // own.
  return (
    <View style={styles.screen}>
      <UiScreenContainer>
        {withBar ? (
          <FloatingTopBar over={content}>
            <View style={styles.bar}>
              <Search autoFocus={false} placeholder="Search Asset" />
            </View>
          </FloatingTopBar>
        ) : (
          content
        )}
      </UiScreenContainer>
      {!withBar && <HeaderScrollSurface visible={scrolled} style={styles.surface} />}
      <View style={styles.header}>
        <UiHeader
          leftContainer={
            <UiNavigationButton aria-label="Back">
              <Icon name="arrow-left" size={21.33} />
            </UiNavigationButton>
          }
          centerContainer={
            <UiText size={16} font="medium">
              Deposit
            </UiText>
          }
        />
      </View>
    </View>
  )
}

/**
 * The fixed height and hidden overflow cut each screen to a rounded window. `headerOverlay` is
 * spread first, so the padding and the height after it win. The surface reaches below the header
 * by the overhang.
 */
const styles = StyleSheet.create({
  screen: { height: 360, overflow: 'hidden', borderRadius: 20 },
  header: { ...headerOverlay, paddingTop: FLOATING_HEADER_TOP_OFFSET },
  surface: { ...headerOverlay, height: ROUTER_HEADER_HEIGHT + HEADER_SURFACE_OVERHANG },
  bar: { padding: 12 },
  row: { paddingVertical: 12 },
})
