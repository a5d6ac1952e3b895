import { keyboard } from '@/device/keyboard'
import { useLocale } from '@/i18n/useLocale'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { type Gateway } from '@/wallet/data/assets/gateway'

import { type Direction } from '../data/gateways'
import { useNetwork } from '../data/useNetwork'
import { SelectField } from '../parts/SelectField'

interface NetworkSelectProps {
  /** The name of the chosen network; empty for none. */
  value: string | undefined
  networks: Gateway[]
  onChange: (gate: Gateway) => void
  currencyCode?: string
  placeholder?: string
  disabled?: boolean
  variant?: Direction
  testID?: string
}

export function NetworkSelect({
  value,
  networks,
  onChange,
  currencyCode = '',
  placeholder,
  disabled,
  variant = 'deposit',
  testID,
}: NetworkSelectProps) {
  const { t } = useLocale()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const { getNetworkAssetCode, getNetworkFullName } = useNetwork()

  function choose() {
    keyboard.dismiss()
    showBottomSheet(variant, {
      networks,
      currencyCode,
      onSelect: (gate) => {
        hideBottomSheet()
        onChange(gate)
      },
    })
  }

  return (
    <SelectField
      placeholder={placeholder ?? t('network-selector.placeholder')}
      choice={
        value ? { iconCode: getNetworkAssetCode(value), name: getNetworkFullName(value) || value } : undefined
      }
      disabled={disabled}
      onPress={choose}
      testID={testID}
    />
  )
}
