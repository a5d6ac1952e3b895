import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { formatSortCode } from '@/core/text/text'
import { useLocale } from '@/i18n/useLocale'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import { UiInput } from '@/ui/inputs/UiInput'

import { type BankAccount } from './fiatWithdrawal'
import { useAddressSelector } from '../address-book/useAddressSelector'
import { type Rail } from '../data/gateways'
import { onlyDigits } from '../data/onlyDigits'
import { AddressBookButton } from '../fields/AddressBookButton'
import { BankInput } from '../fields/BankInput'
import { FIELD_BUTTON_SIZE } from '../fields/FieldButton'
import { ResetButton } from '../fields/ResetButton'
import { useFittingText } from '../fields/useFittingText'
import { WithdrawFpsFields } from '../fields/WithdrawFpsFields'

interface RecipientFieldsProps {
  asset: string
  rail: Rail
  account: BankAccount
  onChange: (change: Partial<BankAccount>) => void
  disabled: boolean
}

/** The bank account of a withdrawal: one of the address book, or typed where that keeps none. */
export function RecipientFields(props: RecipientFieldsProps) {
  const { t } = useLocale()
  const { featureAddressBookForFiat } = useFeatureFlags()
  const { rail, account, onChange, disabled } = props

  if (featureAddressBookForFiat) return <SavedAccount {...props} />
  return rail === 'fps' ? (
    <WithdrawFpsFields
      accountNumber={account.accountNumber}
      sortCode={account.sortCode}
      onChange={(field, digits) => onChange({ [field]: digits })}
      disabled={disabled}
    />
  ) : (
    <BankInput
      label={t('withdrawal-screen.fiat.sepa-form.iban')}
      value={account.iban}
      onChangeText={(iban) => onChange({ iban })}
      disabled={disabled}
    />
  )
}

function SavedAccount({ asset, rail, account, onChange, disabled }: RecipientFieldsProps) {
  const { t } = useLocale()
  const [picked, setPicked] = useState(false)
  const isFps = rail === 'fps'

  const openSelector = useAddressSelector({
    asset,
    network: rail,
    onSelectAddress: ({ account_number, sort_code }) => {
      onChange(
        isFps ? { accountNumber: account_number, sortCode: onlyDigits(sort_code) } : { iban: account_number },
      )
      setPicked(true)
    },
  })

  function reset() {
    onChange({ iban: '', accountNumber: '', sortCode: '' })
    setPicked(false)
  }

  const fitting = useFittingText()
  const readOnly = { disabled: true, onPressDisabled: picked || disabled ? undefined : openSelector }

  return (
    <>
      <View>
        <UiInput
          {...readOnly}
          label={t(
            isFps
              ? 'deposit-screen.payment-address.account_number-fps'
              : 'withdrawal-screen.fiat.sepa-form.iban',
          )}
          controlledValue={isFps ? account.accountNumber : account.iban}
          inputStyle={[styles.text, fitting]}
        />
        {/* Beside the field, not in it: the field is a button itself. */}
        <View style={styles.end}>
          {picked ? (
            <ResetButton disabled={disabled} onPress={reset} />
          ) : (
            <AddressBookButton disabled={disabled} onPress={openSelector} />
          )}
        </View>
      </View>
      {isFps && (
        <UiInput
          {...readOnly}
          label={t('deposit-screen.payment-address.sort_code')}
          controlledValue={formatSortCode(account.sortCode)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  text: { paddingEnd: 8 + FIELD_BUTTON_SIZE },
  end: { position: 'absolute', top: 0, bottom: 0, end: 16, justifyContent: 'center' },
})
