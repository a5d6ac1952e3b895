import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { ButtonEstimateCreditLine } from '@/borrow/parts/entry/ButtonEstimateCreditLine'
import { ButtonOpenCreditLine } from '@/borrow/parts/entry/ButtonOpenCreditLine'
import { useLocale } from '@/i18n/useLocale'
import { LabelGroup } from '@/ui/controls/LabelGroup'
import { UiSimpleCarousel } from '@/ui/display/UiSimpleCarousel'
import { shouldUseJapaneseNarrowLayout } from '@/ui/layout/narrowLayout'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'
import FairScale from '@assets/illustrations/borrow-fair-scale.svg'
import NoFixedTerm from '@assets/illustrations/borrow-no-fixed-term.svg'
import SeveralAssets from '@assets/illustrations/borrow-several-assets.svg'

const slides = [
  { name: 'loan-term', Picture: NoFixedTerm },
  { name: 'collateral-options', Picture: SeveralAssets },
  { name: 'fairer-way', Picture: FairScale },
] as const

const SLIDE_HEIGHT = 282

/** What a credit line is good for, and the two ways to begin. */
export function CreditLineZeroState() {
  const { t, locale } = useLocale()
  const { width } = useWindowDimensions()

  return (
    <View style={styles.block}>
      <UiSimpleCarousel
        data={slides}
        offsetToDots={24}
        itemStyle={styles.pager}
        renderItem={({ item: { name, Picture } }) => (
          <View style={styles.slide}>
            <Picture width={160} height={100} aria-hidden />
            <View style={styles.texts}>
              <UiText
                tx={`home-screen.credit-line.zero-state.${name}.title`}
                size={20}
                font="medium"
                center
                style={styles.title}
              />
              <UiText tx={`home-screen.credit-line.zero-state.${name}.description`} center />
            </View>
          </View>
        )}
      />
      <LabelGroup>
        <View style={styles.buttons}>
          <View style={{ flex: shouldUseJapaneseNarrowLayout(locale, width) ? 2 : 1 }}>
            <ButtonOpenCreditLine size="small" fullWidth />
          </View>
          <View style={flex1}>
            <ButtonEstimateCreditLine
              buttonType="secondary"
              size="small"
              fullWidth
              label={t('home-screen.credit-line.zero-state.calculate')}
            />
          </View>
        </View>
      </LabelGroup>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: 8 },
  pager: { minHeight: SLIDE_HEIGHT },
  slide: { minHeight: SLIDE_HEIGHT, alignItems: 'center', justifyContent: 'center', gap: 24 },
  texts: { maxWidth: 320, gap: 16 },
  title: { lineHeight: 24 },
  buttons: { flexDirection: 'row', gap: 8, paddingVertical: 24 },
})
