/*
 * Shows a card with tabs and a carousel with a footer button, followed by a few small controls.
 * The contents are fixed; neither the selected tab nor the current page is held here, so the
 * components keep track of them by themselves.
 */
import { TabSection } from '@/ui/controls/TabSection'
import { UiButton } from '@/ui/controls/UiButton'
import { InfoNavigationButton } from '@/ui/display/InfoNavigationButton'
import { ShareButton } from '@/ui/display/ShareButton'
import { UiSimpleCarousel } from '@/ui/display/UiSimpleCarousel'
import { Icon } from '@/ui/icons/Icon'
import { UiUnorderedListBullet } from '@/ui/lists/UiUnorderedListBullet'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

import { Samples, Section } from '../Section'

const ignore = () => undefined
/**
 * A component and not an element, so the colour can be given where the logo is drawn. Without one,
 * the icon receives undefined.
 */
const Shield = ({ color }: { color?: string }) => <Icon name="shield-check" size={16} color={color} />
/**
 * The Card tab shows both entries. The Wallet tab takes `slice(1)`, a new array with only
 * "Simple", and leaves this one unchanged.
 */
const items = [
  {
    logo: Shield,
    title: 'Secure',
    description: 'Your money stays where you put it, and only you can move it.',
  },
  { logo: Shield, title: 'Simple', description: 'One app for all of it.' },
]

export function Slides() {
  const { colors } = useTheme()

  // The pages differ in length, so the carousel is seen with one line and with several. The footer
  // gets `goToNext` and `isLast` from it, and on "Last" the button is disabled.
  return (
    <>
      <Section title="Tabs of a card">
        <TabSection
          borderColor={colors.divider}
          iconColor={colors.infoLabelText}
          tabs={[
            { label: 'Card', items },
            { label: 'Wallet', items: items.slice(1) },
          ]}
        />
      </Section>
      <Section title="Pages">
        <UiSimpleCarousel
          data={[
            'The first page',
            'The second page, with a text that needs more than one line of the phone',
            'Last',
          ]}
          offset={16}
          renderItem={({ item }) => (
            <UiText center size={20} font="medium">
              {item}
            </UiText>
          )}
          renderFooter={({ goToNext, isLast }) => (
            <UiButton type="secondary" disabled={isLast} onPress={goToNext}>
              Next
            </UiButton>
          )}
        />
        <Samples>
          <InfoNavigationButton onPress={ignore} />
          <InfoNavigationButton iconName="question" onPress={ignore} />
          <ShareButton message="Hello" />
          <UiUnorderedListBullet />
        </Samples>
      </Section>
    </>
  )
}
