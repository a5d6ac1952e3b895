import { type AxiosResponse } from 'axios'

import { BaseAPI, pathSegment } from '@/core/api/BaseAPI'
import { list, read } from '@/core/api/readers'
import { config } from '@/core/config'

import {
  addressBookEntry,
  createAddressResult,
  whitelistingPeriods,
  whitelistingState,
  type CreateAddressRequest,
  type WhitelistingCodes,
} from './addressBookRecords'

/** Saved destinations and whitelisting. Every request ends a session that the server no longer knows. */
export class AddressBookAPI extends BaseAPI {
  get base() {
    return `${config().baseURL}`
  }

  handleRequest<Body>(request: Promise<AxiosResponse<Body>>): Promise<Body> {
    return this.auth_redirect(super.handleRequest(request))
  }

  async fetchWalletAddresses() {
    return read(list(addressBookEntry), (await this.doGet('address-book')) || [])
  }

  async createWalletAddress(request: CreateAddressRequest) {
    return read(createAddressResult, await this.doPost('address-book/create', request))
  }

  async createWalletAddressTFA(request: { token: string; tracking_id: string | null }) {
    await this.doPost('address-book/create/totp-auth', request)
  }

  deleteWalletAddress(id: string) {
    return this.doPost(`address-book/${pathSegment(id)}/delete`)
  }

  async fetchWhitelistingState() {
    const answer = await this.doGet('address-book/whitelisting')
    return answer ? read(whitelistingState, answer) : null
  }

  async fetchWhitelistingPeriods() {
    return read(whitelistingPeriods, (await this.doGet('address-book/whitelisting/periods')) || {})
  }

  async enableWhitelisting(request: { period: number }) {
    await this.doPost('address-book/whitelisting/enable', request)
  }

  async disableWhitelisting() {
    await this.doPost('address-book/whitelisting/disable')
  }

  async enableWhitelistingConfirm(codes: WhitelistingCodes) {
    await this.doPost('address-book/whitelisting/enable/confirm', codes)
  }

  async disableWhitelistingConfirm(codes: WhitelistingCodes) {
    await this.doPost('address-book/whitelisting/disable/confirm', codes)
  }

  async cancelEnableWhitelisting() {
    await this.doPost('address-book/whitelisting/enable/cancel')
  }

  async cancelDisableWhitelisting() {
    await this.doPost('address-book/whitelisting/disable/cancel')
  }
}
