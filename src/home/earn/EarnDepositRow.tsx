/*
 * Draws one earn position as a pressable row. The currency stands with its product and yearly rate
 * on one side, the amount held with its worth on the other. A press hands the whole deposit to the
 * navigation, which picks the screen by its kind.
 */
import { StyleSheet, View } from 'react-native'

import { useAppSelector } from '@/core/state'
import { getAssetTicker } from '@/core/text/assetTicker'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { formatAmount, formatPercent } from '@/ui/format/formatAmount'
import { UiText } from '@/ui/text/UiText'

import type { HomeEarnDeposit } from './homeEarnDeposits'
import { openHomeEarnDeposit } from './homeEarnNavigation'
import { sectionRow } from '../parts/SectionCard'

export function EarnDepositRow({ deposit }: { deposit: HomeEarnDeposit }) {
  const { t } = useLocale()
  // While balances are hidden the line with the equivalent is left out altogether, as it also is
  // when the worth is unknown.
  const hidden = useAppSelector((state) => state.applicationStore.hiddenBalances)
  const { kind, currency, rate, value, equivalent } = deposit
  // The rate of a fixed deposit is an APR, that of flexible savings or a stake an APY, so the
  // suffix has to follow the kind.
  const rateSuffix = t(`earn.deposit.confirmation.${kind === 'fixed' ? 'apr' : 'apy'}`)

  return (
    <UiTouchable role="link" onPress={() => openHomeEarnDeposit(deposit)} style={sectionRow}>
      <CurrencyIcon name={currency} size={40} />
      <View style={styles.what}>
        <UiText font="medium" uppercase numberOfLines={1}>
          {getAssetTicker(currency)}
        </UiText>
        <UiText size={12} color="textGray">
          {`${t(`earn.tabs.${kind}`)} `}
          <UiText size={12} color="textSuccess">{`${formatPercent(rate)} ${rateSuffix}`}</UiText>
        </UiText>
      </View>
      <View style={styles.howMuch}>
        <BalanceAmountText font="medium" right>
          {formatAmount(value.amount, value.asset)}
        </BalanceAmountText>
        {equivalent && !hidden && (
          <AmpBlockView>
            <UiText size={12} color="textGray" right>
              {formatAmount(equivalent.amount, equivalent.asset, { approxy: true })}
            </UiText>
          </AmpBlockView>
        )}
      </View>
    </UiTouchable>
  )
}

/**
 * A long amount shrinks before it can push the name below a quarter of the row.
 */
const styles = StyleSheet.create({
  what: { flex: 1, minWidth: '25%', gap: 4 },
  howMuch: { flexShrink: 1, alignItems: 'flex-end', gap: 4 },
})
