import { orFoundDone } from '@/core/api/orFoundDone'
import { apiActions } from '@/core/state'
import type { RootState } from '@/store'

import { AddressBookAPI } from './AddressBookAPI'
import { type CreateAddressRequest, type WhitelistingCodes } from './addressBookRecords'

const addressBookAction = apiActions((dispatch) => AddressBookAPI.open(dispatch), 'address-book/')

export const fetchWalletAddresses = addressBookAction('fetchWalletAddresses', (api) =>
  api.fetchWalletAddresses(),
)

const UNKNOWN_OBJECT = 'object_doesnt_exists'

/** Whether the server has an entry that the phone has not seen yet. */
function hasNewEntry(api: AddressBookAPI, { addressBookStore }: RootState): () => Promise<boolean> {
  const { addresses, hasArrived } = addressBookStore
  const known = new Set(addresses.map(({ id }) => id))
  return async () => hasArrived && (await api.fetchWalletAddresses()).some(({ id }) => !known.has(id))
}

export const addWalletAddress = addressBookAction(
  'addWalletAddress',
  async (api, request: CreateAddressRequest, { getState }) => {
    const isDone = hasNewEntry(api, getState())
    return (
      (await orFoundDone(api.createWalletAddress(request), { isDone })) ?? {
        tfa_required: false,
        tracking_id: null,
      }
    )
  },
)

export const tfaConfirmationAddWalletAddress = addressBookAction(
  'tfaConfirmation',
  (api, request: { token: string; tracking_id: string | null }, { getState }) =>
    orFoundDone(api.createWalletAddressTFA(request), {
      isDone: hasNewEntry(api, getState()),
      refusalOfRepeat: UNKNOWN_OBJECT,
    }),
)

export const deleteWalletAddress = addressBookAction(
  'deleteWalletAddress',
  (api, { address_id }: { address_id: string }) =>
    orFoundDone(api.deleteWalletAddress(address_id), {
      isDone: async () => (await api.fetchWalletAddresses()).every(({ id }) => id !== address_id),
      refusalOfRepeat: UNKNOWN_OBJECT,
    }),
)

const isWhitelisting = (api: AddressBookAPI, enabled: boolean) => async () =>
  (await api.fetchWhitelistingState())?.enabled === enabled

export const fetchWhitelistingState = addressBookAction('fetchWhitelistingState', (api) =>
  api.fetchWhitelistingState(),
)

export const fetchWhitelistingPeriods = addressBookAction('fetchWhitelistingPeriods', (api) =>
  api.fetchWhitelistingPeriods(),
)

export const enableWhitelisting = addressBookAction(
  'enableWhitelisting',
  (api, request: { period: number }) => api.enableWhitelisting(request),
)

export const disableWhitelisting = addressBookAction('disableWhitelisting', (api) =>
  api.disableWhitelisting(),
)

export const enableWhitelistingConfirm = addressBookAction(
  'enableWhitelistingConfirm',
  (api, codes: WhitelistingCodes) =>
    orFoundDone(api.enableWhitelistingConfirm(codes), {
      isDone: isWhitelisting(api, true),
      refusalOfRepeat: 'enable_whitelisting_process_expired',
    }),
)

export const disableWhitelistingConfirm = addressBookAction(
  'disableWhitelistingConfirm',
  (api, codes: WhitelistingCodes) =>
    orFoundDone(api.disableWhitelistingConfirm(codes), {
      isDone: isWhitelisting(api, false),
      refusalOfRepeat: 'disable_whitelisting_process_expired',
    }),
)

export const cancelEnableWhitelisting = addressBookAction('cancelEnableWhitelisting', (api) =>
  orFoundDone(api.cancelEnableWhitelisting(), { isDone: isWhitelisting(api, false) }),
)

export const cancelDisableWhitelisting = addressBookAction('cancelDisableWhitelisting', (api) =>
  orFoundDone(api.cancelDisableWhitelisting(), { isDone: isWhitelisting(api, true) }),
)
