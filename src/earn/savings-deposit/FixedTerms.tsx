import { StyleSheet, View } from 'react-native'

import { UiRadioButtons, type RadioOption } from '@/ui/choices/UiRadioButtons'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

import { EarnSpecialOffers } from './EarnSpecialOffers'
import { isOnPromotion, type FixedChoices } from './fixedChoices'
import type { FixedTariff } from '../data/savings/savingsRecords'
import { Beside } from '../parts/Beside'
import { EarnAprPeriodInfo } from '../parts/explanations'

interface FixedTermsProps extends FixedChoices {
  onSelect: (tariffId: string) => void
  disabled: boolean
}

/** One choice among the special offers and the regular periods. */
export function FixedTerms({ periods, offers, selected, onSelect, disabled }: FixedTermsProps) {
  const options = useEarnFixedPeriodOptions(periods)
  return (
    <UiRow column offset={8}>
      <Beside>
        <UiText tx="earn.create-savings.apr-period" font="medium" />
        <EarnAprPeriodInfo />
      </Beside>
      <EarnSpecialOffers
        offers={offers}
        selectedTariffId={selected?.id}
        onSelect={onSelect}
        disabled={disabled}
      />
      <UiRadioButtons
        options={options}
        value={selected?.id ?? ''}
        onSelect={onSelect}
        disabled={disabled}
        multiline
        withLightBorder
        offsetBetweenButtons={8}
        buttonStyle={styles.button}
      />
    </UiRow>
  )
}

function useEarnFixedPeriodOptions(periods: FixedTariff[]): RadioOption<string>[] {
  const { colors } = useTheme()
  const promoted = {
    style: { backgroundColor: colors.earnPromoBackground, borderColor: colors.earnPromoBorder },
    selectedStyle: {
      backgroundColor: colors.earnPromoActiveBackground,
      borderColor: colors.earnPromoActiveBorder,
    },
  }
  return periods.map((tariff) => {
    const promo = isOnPromotion(tariff)
    return {
      value: tariff.id,
      children: <EarnFixedPeriodOption tariff={tariff} promo={promo} />,
      ...(promo && promoted),
    }
  })
}

function EarnFixedPeriodOption({ tariff, promo }: { tariff: FixedTariff; promo: boolean }) {
  const color = promo ? 'earnPromoText' : 'text'
  return (
    <>
      <UiText font="medium" center color={color}>{`${tariff.apr}%`}</UiText>
      <View style={styles.formerRate}>
        {promo && (
          <UiText aria-hidden size={10} strikethrough color="earnPromoOldText">{`${tariff.old_apr}%`}</UiText>
        )}
      </View>
      <UiText tx={`earn.period.${tariff.period}`} size={12} center color={color} />
    </>
  )
}

const styles = StyleSheet.create({
  // Four of them share a small phone's width. The rates stand at one height, whether the periods take one line or two.
  button: { minHeight: 80, paddingHorizontal: 2, paddingVertical: 11, justifyContent: 'flex-start' },
  // Also without a former rate, so that all options are of one height.
  formerRate: { minHeight: 10, marginTop: 2, marginBottom: 12 },
})
