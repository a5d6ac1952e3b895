/*
 * Asks for the authenticator code of a new address-book entry and sends it with the tracking id
 * from the route. On success the user is told and led to the address book, and the saved addresses
 * are fetched again.
 */
import { useLocalSearchParams } from 'expo-router'

import { FormTfa } from '@/auth/parts/FormTfa'
import { json, present, tryRead } from '@/core/api/readers'
import { routeText } from '@/core/links/routeText'
import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { navigateToAddressBook } from '@/shell/navigation'

import { useAddressAdded } from './useAddressAdded'
import { fetchWalletAddresses, tfaConfirmationAddWalletAddress } from '../data/addressBookActions'
import { CodeStep } from '../parts/CodeStep'
import { TransferScreen } from '../parts/TransferScreen'

/** The authenticator code that a new entry waits for. */
export function AddressConfirmationScreen() {
  const dispatch = useAppDispatch()
  const { t } = useLocale()
  const added = useAddressAdded(navigateToAddressBook)
  const parameters = useLocalSearchParams()
  // The flag travels in the route as JSON text, so it has to be parsed before it is tested; if
  // nothing truthy comes out, the screen shows no form.
  const isRequired = Boolean(tryRead(json(present), parameters.tfa_require))
  const tracking_id = routeText(parameters.tracking_id) ?? null

  // The unwrap call turns a rejected action into a rejected promise, so that the form can tell a
  // refused code from an accepted one.
  return (
    <TransferScreen testID="address-book-confirmation-screen">
      {isRequired && (
        <CodeStep>
          <FormTfa
            title={t('tfa-confirmation.title')}
            description={t('tfa-confirmation.description')}
            dispatchAction={(token) =>
              dispatch(tfaConfirmationAddWalletAddress({ token, tracking_id })).unwrap()
            }
            success={() => {
              added()
              void dispatch(fetchWalletAddresses())
            }}
          />
        </CodeStep>
      )}
    </TransferScreen>
  )
}
