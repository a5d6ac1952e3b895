import { orFoundDone } from '@/core/api/orFoundDone'
import { apiActions } from '@/core/state'

import { AddressBookAPI } from './AddressBookAPI'
import { isEntryOf, type CreateAddressRequest, type WhitelistingCodes } from './addressBookRecords'

const addressBookAction = apiActions((dispatch) => AddressBookAPI.open(dispatch), 'address-book/')

export const fetchWalletAddresses = addressBookAction('fetchWalletAddresses', (api) =>
  api.fetchWalletAddresses(),
)

const UNKNOWN_OBJECT = 'object_doesnt_exists'

/** Whether the server has the entry that was asked for. It keeps none twice. */
const isInBook = (api: AddressBookAPI, request: CreateAddressRequest | null) => async () =>
  request !== null && (await api.fetchWalletAddresses()).some((entry) => isEntryOf(request, entry))

export const addWalletAddress = addressBookAction(
  'addWalletAddress',
  async (api, request: CreateAddressRequest) =>
    (await orFoundDone(api.createWalletAddress(request), { isDone: isInBook(api, request) })) ?? {
      tfa_required: false,
      tracking_id: null,
    },
)

export const tfaConfirmationAddWalletAddress = addressBookAction(
  'tfaConfirmation',
  (api, request: { token: string; tracking_id: string | null }, { getState }) =>
    orFoundDone(api.createWalletAddressTFA(request), {
      isDone: isInBook(api, getState().addressBookStore.requested),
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
