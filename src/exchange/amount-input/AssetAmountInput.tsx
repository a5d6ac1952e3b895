import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Pressable, StyleSheet, View, type TextInputInstance } from 'react-native'
import Animated from 'react-native-reanimated'

import { toDecimal } from '@/core/decimal'
import { useOwnWindow } from '@/core/hooks/useOwnWindow'
import type { MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import { flexShrink1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'
import { useTransition } from '@/ui/theme/useTransition'
import type { Asset } from '@/wallet/data/assets/asset'
import type { AssetScope } from '@/wallet/data/assets/assetTerms'
import { useAssetFromStore } from '@/wallet/data/assets/useAssetFromStore'
import { useCheckCachedAssets } from '@/wallet/data/assets/useCheckCachedAssets'

import { AmountField } from './AmountField'
import { ModalAssetsList } from './ModalAssetsList'

interface AssetAmountInputProps {
  /** Names the field, and its picker. */
  title: MessageKey
  assetCode?: string
  onChangeAsset?: (code: string) => void
  amount?: string
  onChangeAmount?: (amount: string) => void
  checkInsufficientBalance?: boolean
  /** Stands under the amount while nothing is wrong with it. */
  amountDescription?: string
  /** Translated already; wins over the check of the balance. */
  error?: string
  autoFocus?: boolean
  disabledAmount?: boolean
  assetsScope?: AssetScope
  assetsFilter?: (asset: Asset) => boolean
  onFocus?: () => void
  onBlur?: () => void
  /** Told whether the amount is fine, at first and whenever that changes. */
  onCheck?: (valid: boolean) => void
  testID?: string
}

const HEIGHT = 62

/** An amount beside the button that chooses its asset. */
export function AssetAmountInput({
  title,
  assetCode = 'btc',
  onChangeAsset,
  amount = '',
  onChangeAmount,
  checkInsufficientBalance = false,
  amountDescription,
  error,
  autoFocus = false,
  disabledAmount = false,
  assetsScope,
  assetsFilter,
  onFocus,
  onBlur,
  onCheck,
  testID,
}: AssetAmountInputProps) {
  const { t } = useLocale()
  const { colors } = useTheme()
  const borderTransition = useTransition(['borderColor'])
  const { asset, awaited } = useDescribedAsset(assetCode)
  const input = useRef<TextInputInstance>(null)
  const [focused, setFocused] = useState(false)
  const [picking, setPicking] = useOwnWindow()

  // A balance that has not arrived is not too small, but nothing can be paid from it either.
  const covered = !checkInsufficientBalance || !toDecimal(amount).greaterThan(toDecimal(asset?.balance))
  const problem =
    error || (!covered && asset?.balance ? t('asset-amount-input.errors.insufficient-funds') : '')
  const valid = covered && !problem
  const report = useEffectEvent(() => onCheck?.(valid))
  useEffect(() => report(), [valid])

  if (awaited) return <UiSkeleton loading height={HEIGHT} borderRadius={8} />

  const restingBorder = focused ? colors.inputsFocusBorder : colors.inputsBorder
  return (
    <>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={() => !disabledAmount && requestAnimationFrame(() => input.current?.focus())}
        testID={testID}
      >
        <Animated.View
          style={[
            styles.box,
            {
              borderColor: problem ? colors.textError : restingBorder,
              backgroundColor: disabledAmount ? colors.backgroundWithOpacity : colors.inputsBackground,
            },
            borderTransition,
          ]}
        >
          <AssetButton label={t(title)} asset={asset} onPress={() => setPicking(true)} />
          <View style={styles.amount}>
            <AmountField
              ref={input}
              label={t(title)}
              amount={amount}
              decimalDigits={asset?.decimalDigits}
              editable={!disabledAmount}
              autoFocus={autoFocus}
              onChangeAmount={onChangeAmount}
              onFocus={() => {
                setFocused(true)
                onFocus?.()
              }}
              onBlur={() => {
                setFocused(false)
                onBlur?.()
              }}
            />
            <Remark problem={problem} description={amountDescription} />
          </View>
        </Animated.View>
      </Pressable>
      <ModalAssetsList
        title={title}
        visible={picking}
        scope={assetsScope}
        filter={assetsFilter}
        onClose={() => setPicking(false)}
        onPressAsset={({ code }) => {
          onChangeAsset?.(code)
          setPicking(false)
        }}
      />
    </>
  )
}

/** A code that the server does not know is not waited for: the user has to be able to choose another. */
function useDescribedAsset(code: string) {
  const { asset } = useAssetFromStore(code)
  const [unknownCode, setUnknownCode] = useState<string>()
  const { isLoading, checkAndFetchAssets } = useCheckCachedAssets([code], {
    onFetchSuccess: (known) => {
      if (known.length === 0) setUnknownCode(code)
    },
  })
  const check = useEffectEvent(() => void checkAndFetchAssets())
  useEffect(() => check(), [code])

  return { asset, awaited: asset ? isLoading && !asset.name : unknownCode !== code }
}

interface AssetButtonProps {
  label: string
  asset: Asset | undefined
  onPress: () => void
}

function AssetButton({ label, asset, onPress }: AssetButtonProps) {
  const name = [asset?.ticker ?? 'N/A', asset?.name].filter(Boolean).join(' ')
  return (
    <UiTouchable role="button" aria-label={`${label}: ${name}`} onPress={onPress} style={styles.asset}>
      <CurrencyIcon name={asset?.code ?? ''} logoUrl={asset?.logo} size={32} />
      <View style={styles.names}>
        <UiText font="medium" lineHeight={14} numberOfLines={1}>
          {asset?.ticker ?? 'N/A'}
        </UiText>
        {asset?.name ? (
          <UiText size={12} color="textGray" numberOfLines={1}>
            {asset.name}
          </UiText>
        ) : null}
      </View>
      <Icon name="chevron-down" size={16} color="text" />
    </UiTouchable>
  )
}

function Remark({ problem, description }: { problem: string; description?: string }) {
  if (!problem && !description) return null
  return (
    <UiText size={12} right color={problem ? 'textError' : 'textGray'} aria-live="polite">
      {problem ? (
        <View style={styles.mark}>
          <Icon name="circle-alert" size={12} color="textError" />
        </View>
      ) : null}
      {problem || description}
    </UiText>
  )
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', minHeight: HEIGHT, paddingEnd: 15, borderWidth: 1, borderRadius: 8 },
  asset: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: '56%',
    paddingStart: 15,
    paddingEnd: 2,
  },
  names: { ...flexShrink1, gap: 2, marginStart: 4 },
  amount: { flex: 1, justifyContent: 'center', paddingVertical: 4 },
  mark: { width: 16, height: 12, transform: [{ translateY: 2 }] },
})
