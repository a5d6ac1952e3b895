import { useEffectEvent, useLayoutEffect, useState } from 'react'
import { StyleSheet } from 'react-native'

import { useRefetchOnCurrencyChange } from '@/core/hooks/useRefetchOnCurrencyChange'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { getAssetTicker } from '@/core/text/assetTicker'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { DecimalInput } from '@/ui/inputs/DecimalInput'
import { UiText } from '@/ui/text/UiText'
import { fetchPrices } from '@/wallet/data/assets/assetsActions'

import { fromEquivalent, toEquivalent } from './equivalent'
import { useFreshFigure } from '../withdrawal/useFreshFigure'

interface DecimalInputWithEquivalentProps {
  label: string
  currencyCode: string
  /** In the asset, whichever unit the field shows; so is every edit. */
  value: string
  onChangeText: (amount: string) => void
  decimalDigits?: number
  disabled?: boolean
  testID?: string
}

/** An amount that is typed in the asset or in the display currency. */
export function DecimalInputWithEquivalent({
  currencyCode,
  value,
  onChangeText,
  decimalDigits = 8,
  disabled = false,
  ...props
}: DecimalInputWithEquivalentProps) {
  const { price, displayCurrency } = useUnitPrice(currencyCode)
  const [inEquivalent, setInEquivalent] = useState(false)
  // Converted back, a typed equivalent would change under the finger. It shows while the form holds its amount.
  const [typed, setTyped] = useState<{ text: string; price: string; amount: string }>()
  if (inEquivalent && !price) setInEquivalent(false)

  const converts = inEquivalent && price !== ''
  const unit = getAssetTicker(converts ? displayCurrency : currencyCode)
  const convert = (text: string) => ({ text, price, amount: fromEquivalent(text, price, decimalDigits) })
  const holdsTyped = converts && typed?.amount === value
  let shown = value
  if (converts) shown = holdsTyped ? typed.text : toEquivalent(value, price, decimalDigits)

  // What was typed stays when the price moves: its amount follows, and the form is told.
  if (holdsTyped && !disabled && typed.price !== price) setTyped(convert(typed.text))
  const tellAmount = useEffectEvent(() => {
    if (typed && typed.amount !== value) onChangeText(typed.amount)
  })
  useLayoutEffect(() => tellAmount(), [typed])

  function change(text: string) {
    const next = converts ? convert(text) : undefined
    setTyped(next)
    onChangeText(next?.amount ?? text)
  }

  function toggle() {
    setTyped(undefined)
    setInEquivalent(!inEquivalent)
  }

  return (
    <DecimalInput
      {...props}
      inputProps={{ value: shown }}
      decimalDigits={decimalDigits}
      onChangeText={change}
      disabled={disabled}
    >
      <UiTouchable
        role="button"
        aria-label={`${props.label}: ${unit}`}
        disabled={disabled || !price}
        hitSlop={14}
        onPress={toggle}
        style={styles.unit}
      >
        <Icon name="exchange" size={16} color="link" />
        <UiText color="link">{unit}</UiText>
      </UiTouchable>
    </DecimalInput>
  )
}

/** What one unit costs in the display currency, kept fresh while the form is in front; empty until it is known. */
function useUnitPrice(code: string) {
  const dispatch = useAppDispatch()
  const displayCurrency = useAppSelector((state) => state.applicationStore.defaultCurrency)
  const unit = useAppSelector((state) => state.assetsStore.pricesForUnit[code])
  const to_asset = displayCurrency.toUpperCase()

  async function ask() {
    if (!to_asset) return undefined
    const items = [{ from_asset: code.toUpperCase(), to_asset }]
    return (await dispatch(fetchPrices({ items }))).payload
  }
  useFreshFigure(ask)
  useRefetchOnCurrencyChange(ask)

  // The store keeps one price of each asset, in whatever another screen has asked for.
  return { displayCurrency, price: unit?.toAsset.toUpperCase() === to_asset ? unit.price : '' }
}

const styles = StyleSheet.create({ unit: { flexDirection: 'row', alignItems: 'center', gap: 4 } })
