import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { toDecimal } from '@/core/decimal'
import { useLocale } from '@/i18n/useLocale'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { formatAmount } from '@/ui/format/formatAmount'
import { plainAmount } from '@/ui/inputs/amountText'
import { UiText } from '@/ui/text/UiText'
import { flex1, flexShrink1 } from '@/ui/theme/tokens'
import type { Asset } from '@/wallet/data/assets/asset'

import { useQuoteForm } from './useQuoteCycle'
import { AssetAmountInput } from '../amount-input/AssetAmountInput'
import { canPair } from '../quote/pairs'
import type { QuoteCycle } from '../quote/quoteCycle'
import type { Side } from '../quote/quoteForm'

const titles = { from: 'exchange-screen.form.pay', to: 'exchange-screen.form.receive' } as const

interface SideHeaderProps {
  side: Side
  asset: Asset | undefined
  onPressBalance?: (balance: string) => void
  /** Stands in the middle of the line. */
  children?: ReactNode
}

export function SideHeader({ side, asset, onPressBalance, children }: SideHeaderProps) {
  const { t } = useLocale()
  const balance = asset?.balance ?? ''
  const press =
    onPressBalance && toDecimal(balance).greaterThan(0)
      ? () => onPressBalance(plainAmount(balance))
      : undefined

  const half = children ? flex1 : undefined

  return (
    <View style={styles.header}>
      <UiText tx={titles[side]} style={half} />
      {children}
      {asset ? (
        <UiTouchable
          role="button"
          hitSlop={{ top: 19, bottom: 8 }}
          onPress={press}
          style={[styles.balance, half]}
        >
          <UiText size={12} color="textGray" uppercase>
            {`${t('exchange-screen.form.available-balance')}: `}
          </UiText>
          <BalanceAmountText size={12} color={press ? 'link' : 'textGray'} uppercase>
            {formatAmount(balance, asset.code)}
          </BalanceAmountText>
        </UiTouchable>
      ) : (
        <View style={half} />
      )}
    </View>
  )
}

interface SideFieldProps {
  side: Side
  cycle: QuoteCycle
  code: string
  otherAsset: Asset | undefined
}

export function SideField({ side, cycle, code, otherAsset }: SideFieldProps) {
  const { t } = useLocale()
  const pays = side === 'from'
  const amount = useQuoteForm(cycle, (form) => form.amounts[side])
  const tooSmall = useQuoteForm(cycle, (form) => pays && form.belowMinimum)

  return (
    <AssetAmountInput
      title={titles[side]}
      assetCode={code}
      assetsScope="exchange"
      assetsFilter={(candidate) => canPair(candidate, otherAsset)}
      onChangeAsset={(picked) => cycle.pick(side, picked)}
      amount={amount}
      onChangeAmount={(text) => cycle.enter(side, text)}
      checkInsufficientBalance={pays}
      error={tooSmall ? t('exchange-screen.errors.amount-below-allowed-minimum') : undefined}
      onCheck={pays ? cycle.payChecked : undefined}
      testID={`exchange-input-${side}`}
    />
  )
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  balance: { ...flexShrink1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
})
