import { StyleSheet, View } from 'react-native'

import { navigateToCreditLineHowItWork } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiSimpleCarousel } from '@/ui/display/UiSimpleCarousel'
import { EqualShares } from '@/ui/layout/EqualShares'
import { UiText } from '@/ui/text/UiText'
import Currencies from '@assets/illustrations/borrow-currencies.svg'
import PayForUse from '@assets/illustrations/borrow-pay-for-use.svg'
import SeveralAssets from '@assets/illustrations/borrow-several-assets.svg'

import { ButtonOpenCreditLine } from '../entry/ButtonOpenCreditLine'

const slides = [
  { name: 'collateral-options', Picture: SeveralAssets },
  { name: 'currency-options', Picture: Currencies },
  { name: 'loan-term', Picture: PayForUse },
] as const

/** What an empty list shows. Without its buttons it keeps their room, so that the slides stay where they were. */
export function BorrowZeroState({ hideButtons = false }: { hideButtons?: boolean }) {
  return (
    <View>
      <UiSimpleCarousel
        data={slides}
        renderItem={({ item: { name, Picture } }) => (
          <View style={styles.slide}>
            <Picture width={160} height={100} aria-hidden />
            <UiText
              tx={`borrow.carousel.${name}.title`}
              size={20}
              font="medium"
              center
              style={styles.title}
            />
            <UiText tx={`borrow.carousel.${name}.description`} center />
          </View>
        )}
      />
      <View style={styles.foot}>
        {!hideButtons && (
          <EqualShares>
            <ButtonOpenCreditLine fullWidth />
            <UiButton type="secondary" fullWidth haptic onPress={() => navigateToCreditLineHowItWork()}>
              borrow.buttons.how-it-works
            </UiButton>
          </EqualShares>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  slide: { alignItems: 'center', gap: 8, paddingHorizontal: 24 },
  title: { marginTop: 16, lineHeight: 24 },
  foot: { minHeight: 76, paddingTop: 32, paddingHorizontal: 8 },
})
