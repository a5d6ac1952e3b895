/*
 * Shows the components that present information: a list of titles and values, a section menu,
 * fields to copy, a QR code, small buttons and a carousel. The data is fixed and this component
 * holds no state of its own.
 */
import { UiButton } from '@/ui/controls/UiButton'
import { GenericFlatList } from '@/ui/display/GenericFlatList'
import { InfoNavigationButton } from '@/ui/display/InfoNavigationButton'
import { ShareButton } from '@/ui/display/ShareButton'
import { UiInfoField } from '@/ui/display/UiInfoField'
import { UiQRCode } from '@/ui/display/UiQRCode'
import { UiSectionMenu } from '@/ui/display/UiSectionMenu'
import { UiSimpleCarousel } from '@/ui/display/UiSimpleCarousel'
import { UiText } from '@/ui/text/UiText'

import { Samples, Section } from '../Section'

/**
 * One long string without a space. It serves as list value, field value and content of the QR
 * code, and the `manyRow` field gets it twice with a space between.
 */
const address = 'bc1q4ee4411bd36a479bb8d2b1a51614896e61f12f'
/**
 * Fills the places that take a press handler where the sample has nothing to do. Being defined
 * once outside the component, it is the same function at every render.
 */
const ignore = () => undefined

export function Lists() {
  // The list has its own scrolling turned off, so its three rows move with whatever surrounds
  // them. The last menu entry has a value but neither arrow nor handler, unlike the two above it.
  // In the carousel, `isLast` disables the Next button on "Three", so it cannot ask for a page
  // past the end.
  return (
    <>
      <Section title="Lists and menus">
        <GenericFlatList
          scrollEnabled={false}
          data={[
            { title: 'Amount', value: '0.125 BTC' },
            { title: 'Withdrawal Fee', value: '0.0005 BTC', valueColor: 'textGray' },
            { title: 'Recipient Gets', value: address, alignTop: true },
          ]}
        />
        <UiSectionMenu
          sections={[
            {
              title: 'Security',
              items: [
                { title: 'Theme', showArrow: true, onPress: ignore },
                {
                  title: 'Two-Factor Authentication',
                  value: { label: 'Active', type: 'success' },
                  showArrow: true,
                  onPress: ignore,
                },
                { title: 'Benachrichtigungseinstellungen für Auszahlungen', value: { label: 'Aus' } },
              ],
            },
          ]}
        />
      </Section>
      <Section title="Information">
        <UiInfoField copyable label="Address" value={address} />
        <UiInfoField copyable manyRow label="Address" value={`${address} ${address}`} />
        <Samples>
          <UiQRCode value={address} onPress={ignore} />
          <InfoNavigationButton onPress={ignore} />
          <InfoNavigationButton iconName="question" onPress={ignore} />
          <ShareButton message="Hello" />
        </Samples>
        <UiSimpleCarousel
          data={['One', 'Two', 'Three']}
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
      </Section>
    </>
  )
}
