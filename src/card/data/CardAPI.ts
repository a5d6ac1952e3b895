import { BaseAPI } from '@/core/api/BaseAPI'
import { isRecord, list, nullable, number, present, read, readResult, record } from '@/core/api/readers'
import { config } from '@/core/config'

import {
  card,
  cardApplication,
  cardDetails,
  cardPreview,
  cardTransaction,
  cardTransactionDetails,
  encryptedReveal,
  isUrlResponse,
  pageReveal,
  reissuePreview,
  spendLimit,
  type CardRevealOut,
  type EncryptedCardSecret,
  type SpendLimitOut,
} from './cardRecords'

export interface OfCard {
  card_id: string
}

/** The card that is ordered. */
export interface CardIntent {
  type: 'VIRTUAL'
  name: string
  /** The funding wallet's asset, in upper case. */
  wallet_assets: [string]
}

/** The answers of the questionnaire, as codes of the service. */
export interface ApplicationAnswers {
  occupation: string
  annual_salary: string
  /** One code or more, joined by commas. */
  account_purpose: string
  expected_monthly_volume: string
}

export type CreateCardRequest = CardIntent & { operation_id: string }
export type ApplicationRequest = ApplicationAnswers & { operation_id: string; card_intent: CardIntent }
export type TransactionsRequest = OfCard & { limit: number; offset?: number }
export type RevealRequest = OfCard & { session_id: string }
export type SetPinRequest = RevealRequest & { encrypted_pin: EncryptedCardSecret }
export type SpendLimitRequest = OfCard & { limits: [SpendLimitOut & { frequency: 'DAILY' }] }
export type UpdateWalletRequest = OfCard & Pick<CardIntent, 'wallet_assets'>
export type ReissueRequest = OfCard & { operation_id: string }

const newCard = record({ card })
const spendLimits = record({ limits: list(spendLimit) })

/** Cards and their applications. None of these requests ends a session. */
export class CardAPI extends BaseAPI {
  get base() {
    return `${config().baseURL}/product/application/cards`
  }

  async createCardPreview(request: CardIntent) {
    return readResult(cardPreview, await this.doPost('v1/cards/create/preview', request))
  }

  async createCard(request: CreateCardRequest) {
    return readResult(newCard, await this.doPost('v1/cards/create', request))
  }

  /** Terminated cards are among them. */
  async getCards() {
    const cards = record({ cards: list(card), application: nullable(cardApplication) })
    return readResult(cards, await this.doPost('v1/cards/list', {}))
  }

  async getCardDetails(request: OfCard) {
    return readResult(cardDetails, await this.doPost('v1/cards/get', request))
  }

  async getCardTransactions(request: TransactionsRequest) {
    const page = record({ transactions: list(cardTransaction), count: number })
    return readResult(page, await this.doPost('v1/cards/transactions/list', request))
  }

  async getTransactionDetails(request: { transaction_id: string }) {
    return readResult(cardTransactionDetails, await this.doPost('v1/cards/transactions/get', request))
  }

  async freezeCard(request: OfCard) {
    return readResult(present, await this.doPost('v1/cards/freeze', request))
  }

  async unfreezeCard(request: OfCard) {
    return readResult(present, await this.doPost('v1/cards/unfreeze', request))
  }

  async terminateCard(request: OfCard) {
    return readResult(present, await this.doPost('v1/cards/terminate', request))
  }

  async revealCard(request: RevealRequest): Promise<CardRevealOut> {
    const result = readResult(present, await this.doPost('v1/cards/reveal', request))
    return isRecord(result) && isUrlResponse(result)
      ? read(pageReveal, result)
      : read(encryptedReveal, result)
  }

  async createApplication(request: ApplicationRequest) {
    const created = record({ application: cardApplication })
    return readResult(created, await this.doPost('v1/applications/create', request))
  }

  async getSpendLimit(request: OfCard) {
    return readResult(spendLimits, await this.doPost('v1/cards/spend-limit/get', request))
  }

  async updateSpendLimit(request: SpendLimitRequest) {
    return readResult(spendLimits, await this.doPost('v1/cards/spend-limit/set', request))
  }

  async getPin(request: OfCard) {
    return readResult(present, await this.doPost('v1/cards/pin/get', request))
  }

  async setPin(request: SetPinRequest) {
    return readResult(present, await this.doPost('v1/cards/pin/set', request))
  }

  async updateWallet(request: UpdateWalletRequest) {
    return readResult(present, await this.doPost('v1/cards/update-wallet', request))
  }

  async reissueCardPreview(request: OfCard) {
    return readResult(reissuePreview, await this.doPost('v1/cards/reissue/preview', request))
  }

  async reissueCard(request: ReissueRequest) {
    return readResult(newCard, await this.doPost('v1/cards/reissue', request))
  }
}
