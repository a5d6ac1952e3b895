import { useLocalSearchParams } from 'expo-router'
import { useState } from 'react'

import { routeText } from '@/core/links/routeText'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import { useRouteInactive } from '@/shell/guards'
import { useCurrency } from '@/wallet/data/assets/useCurrency'

import { AddCryptoAddressForm } from './AddCryptoAddressForm'
import { AddFiatAddressForm } from './AddFiatAddressForm'
import { TransferScreen } from '../parts/TransferScreen'

/** A new entry of the address book. Its asset decides which of the two forms it takes. */
export function AddAddressScreen() {
  const parameters = useLocalSearchParams()
  const [code, setCode] = useState(routeText(parameters.asset))
  const { currency } = useCurrency(code)
  const { featureAddressBook, featureAddressBookForFiat } = useFeatureFlags()
  const isOffered = featureAddressBook && (featureAddressBookForFiat || !currency?.isFiat)
  useRouteInactive(!isOffered)

  const form = currency?.isFiat ? (
    <AddFiatAddressForm asset={currency} onSelectAsset={setCode} />
  ) : (
    <AddCryptoAddressForm asset={currency} network={routeText(parameters.network)} onSelectAsset={setCode} />
  )
  return <TransferScreen testID="address-book-add-screen">{isOffered && form}</TransferScreen>
}
