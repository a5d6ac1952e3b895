import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { LabelMoreLess } from '@/ui/display/LabelMoreLess'
import { formatAmount, formatPercent } from '@/ui/format/formatAmount'
import { shouldUseJapaneseNarrowLayout } from '@/ui/layout/narrowLayout'
import { UiText } from '@/ui/text/UiText'
import { flexShrink1, tabularFigures } from '@/ui/theme/tokens'

import { SectionWithSecret } from './SectionWithSecret'
import { WalletAssetPricePerUnit } from './WalletAssetPricePerUnit'
import type { Asset } from '../data/assets/asset'
import { useValueCurrency } from '../data/balances/useValueCurrency'

/** A change that a list shows in place of the unit price. */
interface BalanceChange {
  percent?: string
  amount?: string
  /** Currency of the change and of the equivalent. */
  eqAsset?: string
}

export interface AssetContentProps {
  asset: Asset
  /** Ticker over name, in place of name over price. */
  withoutPriceSection?: boolean
  withoutBalance?: boolean
  /** Leaves the second line to the amount. */
  withoutPriceAndName?: boolean
  /** The value above the balance. */
  equivalentFirst?: boolean
  balanceChange?: BalanceChange
}

const ROW_LINE_HEIGHT = 14

/** Icon, names and amounts of an asset. */
export function AssetContent({
  asset,
  withoutPriceSection = false,
  withoutBalance = false,
  withoutPriceAndName = false,
  equivalentFirst = false,
  balanceChange,
}: AssetContentProps) {
  const { locale } = useLocale()
  const { width } = useWindowDimensions()
  const hidden = useAppSelector((state) => state.applicationStore.hiddenBalances)
  const currency = useValueCurrency(asset.code)

  const balance = formatAmount(asset.balance, asset.code, { fiatSymbolAsText: true })
  const valueCurrency = balanceChange?.eqAsset || currency
  const equivalent = valueCurrency && formatAmount(asset.balanceValue, valueCurrency, { approxy: true })
  const [primary, secondary] = equivalentFirst && equivalent ? [equivalent, balance] : [balance, equivalent]
  const showsAmounts = (asset.balance !== '' || currency !== undefined) && !withoutBalance

  let details: ReactNode = <WalletAssetPricePerUnit assetCode={asset.code} color="textGray" />
  if (withoutPriceAndName) details = null
  else if (balanceChange) details = <Change {...balanceChange} />
  else if (withoutPriceSection) {
    details = (
      <UiText size={12} color="textGray" numberOfLines={1} style={flexShrink1}>
        {asset.name}
      </UiText>
    )
  }

  return (
    <>
      <CurrencyIcon name={asset.code} logoUrl={asset.logo} size={32} />
      <View style={styles.lines}>
        <View style={styles.line}>
          <UiText
            font="medium"
            lineHeight={ROW_LINE_HEIGHT}
            numberOfLines={shouldUseJapaneseNarrowLayout(locale, width) ? 2 : 1}
            uppercase={withoutPriceSection}
            style={styles.name}
          >
            {withoutPriceSection ? asset.ticker : asset.name || asset.ticker}
          </UiText>
          {showsAmounts && (
            <SectionWithSecret isSecret={hidden} font="medium" lineHeight={ROW_LINE_HEIGHT}>
              <UiText uppercase right font="medium" lineHeight={ROW_LINE_HEIGHT} style={tabularFigures}>
                {primary}
              </UiText>
            </SectionWithSecret>
          )}
        </View>
        <View style={[styles.line, styles.wrapping]}>
          {details}
          {showsAmounts && !hidden && (
            <AmpBlockView style={styles.end}>
              <UiText uppercase right size={12} color="textGray" style={tabularFigures}>
                {secondary}
              </UiText>
            </AmpBlockView>
          )}
        </View>
      </View>
    </>
  )
}

function Change({ percent = '0', amount, eqAsset }: BalanceChange) {
  return (
    <View style={styles.line}>
      <LabelMoreLess asText value={percent} label={formatPercent(percent)} />
      <AmpBlockView>
        <UiText size={12} color="textGray" numberOfLines={1}>
          {formatAmount(amount, eqAsset, { sign: true })}
        </UiText>
      </AmpBlockView>
    </View>
  )
}

const styles = StyleSheet.create({
  lines: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', gap: 8 },
  name: { flex: 1, minWidth: '30%' },
  // A price or an equivalent of many digits goes under its neighbour in one piece.
  wrapping: { flexWrap: 'wrap', rowGap: 2 },
  end: { ...flexShrink1, marginStart: 'auto' },
})
