import { useEffect, useEffectEvent } from 'react'

import { AddCryptoAddressErrors, AddCryptoAddressSchema } from '@/core/forms/transferSchemas'
import { useForm } from '@/core/forms/useForm'
import { useAppDispatch } from '@/core/state'
import { keyboard } from '@/device/keyboard'
import { useLocale } from '@/i18n/useLocale'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import { navigateToAddressBook } from '@/shell/navigation'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { validateAlert } from '@/ui/alerts/validateAlert'
import { UiButton } from '@/ui/controls/UiButton'
import { UiInput } from '@/ui/inputs/UiInput'
import { type Asset } from '@/wallet/data/assets/asset'
import { extraField, type ExtraField } from '@/wallet/data/assets/assetKinds'
import { openNetworks } from '@/wallet/data/assets/useCurrency'

import { AssetsSelector } from './AssetsSelector'
import { cryptoAddressRequest, initialNetwork, type CryptoAddressValues } from './cryptoAddress'
import { useAddressAdded } from './useAddressAdded'
import { useSaveAddress } from './useSaveAddress'
import { fetchWalletAddresses } from '../data/addressBookActions'
import { useNetwork } from '../data/useNetwork'
import { AddressInput } from '../fields/AddressInput'
import { type ScanResult } from '../fields/parseScannedCode'
import { TagInput } from '../fields/TagInput'
import { NetworkSelect } from '../networks/NetworkSelect'
import { FormColumn } from '../parts/FormColumn'
import { WhitelistingAddAddressBanner } from '../whitelisting/WhitelistingAddAddressBanner'

interface AddCryptoAddressFormProps {
  /** None until one is chosen, or has arrived. */
  asset: Asset | undefined
  /** The network of the withdrawal that the user comes from. */
  network: string | undefined
  onSelectAsset: (code: string) => void
}

const texts = 'address-book.add-address'

export function AddCryptoAddressForm({
  asset,
  network: askedNetwork,
  onSelectAsset,
}: AddCryptoAddressFormProps) {
  const dispatch = useAppDispatch()
  const { t } = useLocale()
  const { alert } = useCustomAlert()
  const { gatesConfig } = useNetwork()
  const { featureAddressBookForFiat } = useFeatureFlags()
  const added = useAddressAdded(navigateToAddressBook)
  const { isSaving, save } = useSaveAddress(() => dispatch(fetchWalletAddresses()).then(added))

  const code = asset?.code ?? ''
  const extra = extraField(code)
  const networks = openNetworks(asset)
  const start = { asset: code, network: initialNetwork(asset, askedNetwork), address: '', tag: '', memo: '' }

  function warnOfEmpty(missing: ExtraField, goOn: () => void) {
    const field = t(`${texts}.warning.${missing}`)
    alert(
      t(`${texts}.warning.title`, { field }),
      t(`${texts}.warning.text`, { field }),
      [
        { text: t(`${texts}.warning.buttons.cancel`), style: 'cancel' },
        { text: t(`${texts}.warning.buttons.continue`), onPress: goOn },
      ],
      { cancelable: false },
    )
  }

  const form = useForm<CryptoAddressValues>({
    initialValues: { ...start, label: '' },
    initialErrors: AddCryptoAddressErrors,
    schema: AddCryptoAddressSchema(gatesConfig),
    onSubmit: (values) => {
      const send = () => void save(cryptoAddressRequest(values))
      keyboard.dismiss()
      if (extra && !values[extra]) warnOfEmpty(extra, send)
      else send()
    },
  })
  const { values, errors } = form

  // Nothing but the label goes on from one asset to the next.
  const startAnew = useEffectEvent(() => form.setValues(start))
  const hasGates = Boolean(asset?.gates)
  useEffect(() => startAnew(), [code, hasGates])

  /** A tag that belongs to another address goes with it. */
  function takeScan({ value: address }: ScanResult) {
    form.setValues({ ...(values.address && values.address !== address && { tag: '', memo: '' }), address })
  }

  function submit() {
    if (!errors.address) return form.submit()
    return validateAlert({ form: { isValid: false, errors: { address: errors.address } }, names: {}, alert })
  }

  return (
    <FormColumn
      button={
        <UiButton
          fullWidth
          disabled={Boolean(errors.asset || errors.label) || !values.network}
          loading={isSaving}
          onPress={submit}
          testID="add-address-button-submit"
        >
          {`${texts}.form.submit-button`}
        </UiButton>
      }
    >
      <WhitelistingAddAddressBanner />
      <AssetsSelector
        value={asset}
        filterAssets={({ isFiat }) => featureAddressBookForFiat || !isFiat}
        onChange={onSelectAsset}
        disabled={isSaving}
      />
      {networks.length > 1 && (
        <NetworkSelect
          placeholder={t(`${texts}.form.network-field`)}
          value={values.network}
          networks={networks}
          onChange={({ name }) => form.setValue('network', name)}
          disabled={isSaving}
          testID="add-address-network"
        />
      )}
      <UiInput
        label={t(`${texts}.form.label-field`)}
        inputProps={{ value: values.label }}
        onChangeText={(label) => form.setValue('label', label)}
        disabled={isSaving}
        testID="add-address-input-label"
      />
      <AddressInput
        label={t(`${texts}.form.address-field`)}
        value={values.address}
        onChangeText={(address) => form.setValue('address', address)}
        onScan={takeScan}
        disabled={isSaving || !values.network}
        testID="add-address-input-address"
      />
      {extra && (
        <TagInput
          label={t(`${texts}.form.${extra}`)}
          value={values[extra]}
          onChangeText={(text) => form.setValue(extra, text)}
          disabled={isSaving}
        />
      )}
    </FormColumn>
  )
}
