import { useState, type Ref } from 'react'
import { View, type TextInputInstance } from 'react-native'

import { useOwnWindow } from '@/core/hooks/useOwnWindow'
import { keyboard } from '@/device/keyboard'
import { UiInput } from '@/ui/inputs/UiInput'
import { flexRow } from '@/ui/theme/tokens'

import { AddressBookButton } from './AddressBookButton'
import { FIELD_BUTTON_SIZE, FieldButton } from './FieldButton'
import { type ScanResult } from './parseScannedCode'
import { QRScanner } from './QRScanner'
import { ResetButton } from './ResetButton'
import { useFittingText } from './useFittingText'
import { formatAddress } from '../data/formatAddress'

interface AddressInputProps {
  label: string
  value: string
  onChangeText: (address: string) => void
  onScan: (result: ScanResult) => void
  disabled: boolean
  /** Without it there is no button for the address book. */
  onOpenAddressBook?: () => void
  /** Given while the address is one of the address book: it can then only be taken out again. */
  onReset?: () => void
  ref?: Ref<TextInputInstance>
  testID?: string
}

/** A crypto address: typed, scanned or picked. It shows whole while it is edited, else by its two ends. */
export function AddressInput({
  label,
  value,
  onChangeText,
  onScan,
  disabled,
  onOpenAddressBook,
  onReset,
  ref,
  testID,
}: AddressInputProps) {
  const fitting = useFittingText()
  const [focused, setFocused] = useState(false)
  const [scanning, setScanning] = useOwnWindow()
  const locked = disabled || onReset !== undefined
  // A locked field does not report that it loses the focus.
  if (locked && focused) setFocused(false)

  function scan() {
    keyboard.dismiss()
    setScanning(true)
  }

  function endScan(result?: ScanResult) {
    if (result && disabled) return
    setScanning(false)
    if (result) onScan(result)
  }

  const shown = focused ? value : formatAddress(value)
  const buttons = onOpenAddressBook && !onReset ? 2 : 1

  return (
    <>
      <UiInput
        label={label}
        inputProps={{ ref, value: shown, autoCapitalize: 'none', autoComplete: 'off' }}
        inputStyle={[{ paddingEnd: 8 + buttons * FIELD_BUTTON_SIZE }, shown !== value && fitting]}
        // An edit of the shortened text would put its dots into the address.
        onChangeText={(text) => shown === value && onChangeText(text)}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        disabled={locked}
        testID={testID}
      >
        {onReset ? (
          <ResetButton disabled={disabled} onPress={onReset} />
        ) : (
          <View style={flexRow}>
            {onOpenAddressBook && <AddressBookButton disabled={disabled} onPress={onOpenAddressBook} />}
            <FieldButton
              icon="scan-line"
              label={`QR: ${label}`}
              disabled={disabled}
              onPress={scan}
              testID="address-scan-button"
            />
          </View>
        )}
      </UiInput>
      {scanning && <QRScanner onScanQR={endScan} />}
    </>
  )
}
