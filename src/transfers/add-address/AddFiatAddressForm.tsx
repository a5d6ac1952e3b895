/*
 * Collects a bank account for the address book and sends it as a new entry. The rail comes from
 * the gateway of the asset and decides the gate in front of the form, the schema, the visible
 * fields and the shape of the request, so a change to one of these has to be made in the others
 * too. A submitted form goes to save, and its fields stay locked while isSaving holds. If the
 * server wants no code, the user gets the success notice and the saved addresses are fetched
 * again.
 */
import {
  AddFpsAddressErrors,
  AddFpsAddressSchema,
  AddSepaAddressErrors,
  AddSepaAddressSchema,
} from '@/core/forms/transferSchemas'
import { useForm } from '@/core/forms/useForm'
import { useAppDispatch } from '@/core/state'
import { keyboard } from '@/device/keyboard'
import { useLocale } from '@/i18n/useLocale'
import { useAuth } from '@/session/useAuth'
import { navigateToBack, navigateToWallet } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { UiInput } from '@/ui/inputs/UiInput'
import { type Asset } from '@/wallet/data/assets/asset'

import { AssetsSelector } from './AssetsSelector'
import { useAddressAdded } from './useAddressAdded'
import { useSaveAddress } from './useSaveAddress'
import { fetchWalletAddresses } from '../data/addressBookActions'
import { fiatAddressGateway, type Rail } from '../data/gateways'
import { FiatGate } from '../fiat-verification/FiatGate'
import { BankInput } from '../fields/BankInput'
import { WithdrawFpsFields } from '../fields/WithdrawFpsFields'
import { FormColumn } from '../parts/FormColumn'
import { WhitelistingAddAddressBanner } from '../whitelisting/WhitelistingAddAddressBanner'

interface AddFiatAddressFormProps {
  asset: Asset
  onSelectAsset: (code: string) => void
}

const texts = 'address-book.add-address'

/** A bank account in the user's own name, for those whom the payment partner knows. */
export function AddFiatAddressForm(props: AddFiatAddressFormProps) {
  const { t } = useLocale()
  // An asset for which no fiat gateway is found counts as sepa, so both the gate and the form have
  // a rail in any case.
  const rail = fiatAddressGateway(props.asset)?.type ?? 'sepa'

  return (
    <FiatGate
      paymentType={rail}
      onExit={navigateToBack}
      title={t(`${texts}.sepa-form.generate-iban.title`)}
      description={t(`${texts}.sepa-form.generate-iban.description`, {
        account_details: t(`fiat-account-details.${rail}`),
      })}
    >
      <BankAccountForm {...props} rail={rail} />
    </FiatGate>
  )
}

function BankAccountForm({ asset, rail, onSelectAsset }: AddFiatAddressFormProps & { rail: Rail }) {
  const dispatch = useAppDispatch()
  const { t } = useLocale()
  // The name is read from the session and cannot be edited: it is shown in a disabled input and
  // sent as beneficiary_name. A missing name becomes an empty string, which keeps the sepa button
  // disabled.
  const holder = useAuth().store.name ?? ''
  const added = useAddressAdded(navigateToWallet)
  // Runs only when the server accepts the entry without a code; otherwise the confirmation screen
  // takes these two steps. The fetch is not awaited, so the saving state does not last until the
  // list is there.
  const { isSaving, save } = useSaveAddress(() => {
    added()
    void dispatch(fetchWalletAddresses())
  })
  const isFps = rail === 'fps'

  const form = useForm({
    initialValues: { asset: asset.code, label: '', iban: '', accountNumber: '', sortCode: '' },
    initialErrors: isFps ? AddFpsAddressErrors : AddSepaAddressErrors,
    schema: isFps ? AddFpsAddressSchema : AddSepaAddressSchema,
    onSubmit: ({ label, iban, accountNumber, sortCode }) => {
      keyboard.dismiss()
      // The key account_number has two meanings: on fps it is the plain account number beside a
      // sort code, on sepa it carries the IBAN beside the holder's name.
      const details = isFps
        ? { account_number: accountNumber, sort_code: sortCode }
        : { beneficiary_name: holder, account_number: iban }
      return save({ currency: asset.code, label, gate: rail, details })
    },
  })
  const { values, errors, touched } = form
  // An error is shown only once its field has been touched, while the button follows the validity
  // of the whole form from the start.
  const shownError = (name: 'iban' | 'accountNumber' | 'sortCode') =>
    touched[name] ? errors[name] : undefined

  // The holder is checked beside form.isValid because the name is no form value, so the schema
  // cannot see that it is empty.
  return (
    <FormColumn
      button={
        <UiButton
          fullWidth
          disabled={!form.isValid || (!isFps && !holder)}
          loading={isSaving}
          onPress={form.submit}
          testID="add-address-button-submit"
        >
          {`${texts}.form.submit-button`}
        </UiButton>
      }
    >
      <WhitelistingAddAddressBanner />
      <AssetsSelector value={asset} onChange={onSelectAsset} disabled={isSaving} />
      <UiInput
        label={t(`${texts}.form.label-field`)}
        inputProps={{ value: values.label }}
        onChangeText={(label) => form.setValue('label', label)}
        disabled={isSaving}
      />
      {isFps ? (
        <WithdrawFpsFields
          accountNumber={values.accountNumber}
          sortCode={values.sortCode}
          onChange={form.setValue}
          onBlur={form.touch}
          disabled={isSaving}
          errors={{ accountNumber: shownError('accountNumber'), sortCode: shownError('sortCode') }}
        />
      ) : (
        <>
          <UiInput disabled label={t(`${texts}.sepa-form.name`)} controlledValue={holder} />
          <BankInput
            label={t(`${texts}.sepa-form.iban`)}
            value={values.iban}
            onChangeText={(iban) => form.setValue('iban', iban)}
            onBlur={() => form.touch('iban')}
            disabled={isSaving}
            error={shownError('iban')}
          />
        </>
      )}
      <UiNotification type="info" message={t(`${texts}.${rail}-form.info`)} />
    </FormColumn>
  )
}
