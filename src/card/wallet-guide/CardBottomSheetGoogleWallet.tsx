import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiButton } from '@/ui/controls/UiButton'
import { UiSimpleCarousel } from '@/ui/display/UiSimpleCarousel'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { SheetTitle } from '@/ui/sheets/SheetTitle'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'
import AddCard from '@assets/illustrations/wallet-guide-add-at-bottom.svg'
import ChooseCard from '@assets/illustrations/wallet-guide-choose-card.svg'
import EnterDetails from '@assets/illustrations/wallet-guide-enter-details.svg'
import OpenApp from '@assets/illustrations/wallet-guide-open-app.svg'

const slides = [OpenApp, AddCard, ChooseCard, EnterDetails].map(
  (Picture, index) => ({ Picture, texts: `card.google-wallet.carousel.items.${index}` }) as const,
)

export function CardBottomSheetGoogleWallet() {
  const { hideBottomSheet } = useBottomSheet()
  return (
    <BottomSheetInner>
      <View style={styles.guide}>
        <UiSimpleCarousel
          data={slides}
          offset={16}
          offsetToDots={16}
          renderItem={({ item }) => <Slide {...item} opens={item === slides[0]} />}
          renderFooter={({ isLast, goToNext }) => (
            <UiButton
              type="secondary"
              fullWidth
              onPress={isLast ? hideBottomSheet : goToNext}
              style={styles.button}
            >
              {isLast ? 'card.google-wallet.carousel.ok' : 'card.google-wallet.carousel.next'}
            </UiButton>
          )}
        />
      </View>
    </BottomSheetInner>
  )
}

function Slide({ Picture, texts, opens }: (typeof slides)[number] & { opens: boolean }) {
  const Title = opens ? SheetTitle : SlideTitle
  return (
    <View style={styles.slide}>
      <View style={styles.picture}>
        <Picture width="100%" height="100%" aria-hidden />
      </View>
      <Title>
        <UiText tx={`${texts}.title`} size={20} font="medium" center style={styles.title} />
      </Title>
      <UiText tx={`${texts}.description`} center />
    </View>
  )
}

function SlideTitle({ children }: { children: ReactNode }) {
  return (
    <View accessible role="heading">
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  guide: { height: 480, flexShrink: 1 },
  slide: { width: '100%', maxWidth: 343, alignSelf: 'center', gap: 16 },
  picture: { aspectRatio: 343 / 212, marginBottom: 16 },
  title: { lineHeight: 24 },
  button: { marginTop: 20 },
})
