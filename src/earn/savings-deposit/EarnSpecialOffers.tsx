import { StyleSheet, View } from 'react-native'

import type { MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { formatAmount } from '@/ui/format/formatAmount'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import { borderRadiusItem, flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import type { FixedTariff } from '../data/savings/savingsRecords'
import { Beside } from '../parts/Beside'

interface EarnSpecialOffersProps {
  offers: FixedTariff[]
  selectedTariffId: string | undefined
  onSelect: (tariffId: string) => void
  disabled: boolean
}

/** Fixed terms that are offered to this user alone. */
export function EarnSpecialOffers({ offers, selectedTariffId, onSelect, disabled }: EarnSpecialOffersProps) {
  const { colors } = useTheme()
  if (offers.length === 0) return null
  return (
    <View style={[borderRadiusItem.styles, { backgroundColor: colors.background }]}>
      <View style={[styles.strip, { backgroundColor: colors.labelGreenBg }]}>
        <Icon name="zap" size={12} color="labelTextColor" />
        <UiText tx="earn.create-savings.special-offers.label" size={10} uppercase color="labelTextColor" />
      </View>
      <View role="radiogroup" style={styles.offers}>
        {offers.map((tariff) => (
          <OfferCard
            key={tariff.id}
            tariff={tariff}
            selected={tariff.id === selectedTariffId}
            onPress={() => onSelect(tariff.id)}
            disabled={disabled}
          />
        ))}
      </View>
    </View>
  )
}

interface OfferCardProps {
  tariff: FixedTariff
  selected: boolean
  onPress: () => void
  disabled: boolean
}

function OfferCard({ tariff, selected, onPress, disabled }: OfferCardProps) {
  const { t } = useLocale()
  const { colors } = useTheme()
  return (
    <UiTouchable
      role="radio"
      aria-checked={selected}
      disabled={disabled}
      onPress={onPress}
      testID={`earn-special-offer-${tariff.id}`}
      style={[
        styles.offer,
        {
          backgroundColor: colors.notificationBackgroundSuccess,
          borderColor: selected ? colors.notificationText : 'transparent',
        },
        disabled && styles.disabled,
      ]}
    >
      <Term label="earn.deposit.confirmation.apr" value={`${tariff.apr}%`} />
      <Term label="earn.deposit.confirmation.period" value={t(`earn.period.${tariff.period}`)} />
      <Term
        label="earn.create-savings.special-offers.min-deposit"
        value={formatAmount(tariff.min_deposit.amount, tariff.currency)}
      />
    </UiTouchable>
  )
}

function Term({ label, value }: { label: MessageKey; value: string }) {
  return (
    <Beside gap={8}>
      <UiText tx={label} color="notificationText" style={flex1} />
      <UiText font="medium" color="notificationText">
        {value}
      </UiText>
    </Beside>
  )
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 4, paddingHorizontal: 12 },
  offers: { gap: 4, padding: 4 },
  offer: { gap: 4, paddingVertical: 8, paddingHorizontal: 12, borderWidth: 1, borderRadius: 4 },
  disabled: { opacity: 0.5 },
})
