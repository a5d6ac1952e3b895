import { apiActions } from '@/core/state'

import { AddressBookAPI } from './AddressBookAPI'
import { type CreateAddressRequest, type WhitelistingCodes } from './addressBookRecords'

const addressBookAction = apiActions((dispatch) => AddressBookAPI.open(dispatch), 'address-book/')

export const fetchWalletAddresses = addressBookAction('fetchWalletAddresses', (api) =>
  api.fetchWalletAddresses(),
)

export const addWalletAddress = addressBookAction('addWalletAddress', (api, request: CreateAddressRequest) =>
  api.createWalletAddress(request),
)

export const tfaConfirmationAddWalletAddress = addressBookAction(
  'tfaConfirmation',
  (api, request: { token: string; tracking_id: string | null }) => api.createWalletAddressTFA(request),
)

export const deleteWalletAddress = addressBookAction(
  'deleteWalletAddress',
  (api, { address_id }: { address_id: string }) => api.deleteWalletAddress(address_id),
)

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
  (api, codes: WhitelistingCodes) => api.enableWhitelistingConfirm(codes),
)

export const disableWhitelistingConfirm = addressBookAction(
  'disableWhitelistingConfirm',
  (api, codes: WhitelistingCodes) => api.disableWhitelistingConfirm(codes),
)

export const cancelEnableWhitelisting = addressBookAction('cancelEnableWhitelisting', (api) =>
  api.cancelEnableWhitelisting(),
)

export const cancelDisableWhitelisting = addressBookAction('cancelDisableWhitelisting', (api) =>
  api.cancelDisableWhitelisting(),
)
