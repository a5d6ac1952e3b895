/*
 * Sends the requests about credit lines: each method pairs a path with a request and a reader, and
 * `ask` posts the one and reads the answer with the other. The request types build on each other,
 * from the line and its version up to a change with an operation id. The what-if requests name the
 * line and version too, but carry no operation id, and they may give a percentage in place of an
 * amount.
 */
import { BaseAPI } from '@/core/api/BaseAPI'
import { flag, type Money, orElse, present, type Reader, readResult, record } from '@/core/api/readers'
import { config } from '@/core/config'

import type { RepaymentSourceType } from './creditLineEnums'
import {
  availableCollateral,
  collateralWithdrawalLimits,
  pageOf,
  repaymentImpact,
  securedFinancing,
  securedFinancingEstimate,
  securedFinancingImpact,
  securedFinancingInitiation,
  securedFinancingOperation,
  securedFinancingOverview,
  securedFinancingPreview,
} from './creditLineRecords'

export interface ProposalRequest {
  borrow_asset: string
  collateral: { wallet: Money[] }
}

/**
 * Unlike a proposal it states the borrowing power that is wanted, and has an operation id.
 */
export interface InitiationRequest {
  operation_id: string
  borrowing_power: Money
  collateral: { wallet: Money[] }
}

/**
 * Has no version, unlike the other changes to a line. The slice tells a confirmation from them by
 * that missing field.
 */
export interface ConfirmationRequest {
  operation_id: string
  idempotency_key: string
  secured_financing_id: string
}

/**
 * A request without an offset is for the first page, and the slice merges its answer as such.
 */
export interface LinesRequest {
  limit: number
  offset?: number
}

export interface OperationsRequest extends LinesRequest {
  /** Without it: of all lines. */
  secured_financing_id?: string
}

/**
 * The version is that of the line as last read. After a change the line has to be read again
 * before the next request can name the right one.
 */
export interface LineRequest {
  secured_financing_id: string
  secured_financing_version: number
}

export interface ChangeRequest extends LineRequest {
  operation_id: string
}

/** What a what-if asks about. The server turns a percentage into an amount. */
export type Size = { amount: string } | { percent: number }
/**
 * Either `{ asset: 'EUR', amount: '10' }` or `{ asset: 'EUR', percent: 50 }`.
 */
type AssetSize = Size & { asset: string }

export type UsageRequest = ChangeRequest & { amount: Money }
export type UsageImpactRequest = LineRequest & { amount: AssetSize }
export type CollateralRequest = ChangeRequest & { collateral: Money }
export type CollateralImpactRequest = LineRequest & { collateral: AssetSize }
export type WithdrawalLimitsRequest = LineRequest & { collateral_asset: string }
export type FullRepaymentRequest = ChangeRequest & { source: { type: RepaymentSourceType; amount: Money } }
/**
 * Has two amounts: one within the source and one beside it.
 */
export type PartialRepaymentRequest = FullRepaymentRequest & { amount: Money }
/**
 * Names only the asset of the source, where the repayment itself also has to state its amount.
 */
export type FullRepaymentImpactRequest = LineRequest & {
  source: { type: RepaymentSourceType; asset: string }
}
export type PartialRepaymentImpactRequest = FullRepaymentImpactRequest & { amount: AssetSize }

/** Credit lines, which the server calls secured financing. None of these requests ends a session. */
export class BorrowAPI extends BaseAPI {
  readonly versionApi = 'v1'

  /**
   * As a getter it reads the config on each use, not once when the class is loaded. The path ends
   * in `/v1/lending/secured-financing`, and `ask` is given what follows.
   */
  get base() {
    return `${config().baseURL}/product/application/lending/${this.versionApi}/lending/secured-financing`
  }

  preview(request: ProposalRequest) {
    return this.ask('preview', request, securedFinancingPreview)
  }

  estimate(request: ProposalRequest) {
    return this.ask('preview/estimate', request, securedFinancingEstimate)
  }

  initiate(request: InitiationRequest) {
    return this.ask('initiate', request, securedFinancingInitiation)
  }

  /** A line that is not active at once waits for approval. */
  confirm(request: ConfirmationRequest) {
    // The fallback of false makes an answer without the flag count as a line that waits for
    // approval.
    return this.ask('confirm', request, record({ active: orElse(flag, false) }))
  }

  fetchList(request: LinesRequest) {
    return this.ask('list', request, pageOf(securedFinancing))
  }

  fetchArchive(request: LinesRequest) {
    return this.ask('archive', request, pageOf(securedFinancing))
  }

  fullyRepay(request: FullRepaymentRequest) {
    // The reader describes no fields of the line, and the same goes for the other changes. New
    // figures come from a separate `fetchOne`.
    return this.ask('repayment/full', request, present)
  }

  partiallyRepay(request: PartialRepaymentRequest) {
    return this.ask('repayment/partial', request, present)
  }

  close(request: ChangeRequest) {
    return this.ask('close', request, present)
  }

  use(request: UsageRequest) {
    return this.ask('use', request, present)
  }

  evaluateUsageImpact(request: UsageImpactRequest) {
    return this.ask('use/impact', request, securedFinancingImpact)
  }

  addCollateral(request: CollateralRequest) {
    return this.ask('collateral/add', request, present)
  }

  evaluateCollateralAdditionImpact(request: CollateralImpactRequest) {
    return this.ask('collateral/add/impact', request, securedFinancingImpact)
  }

  withdrawCollateral(request: CollateralRequest) {
    return this.ask('collateral/withdraw', request, present)
  }

  evaluateCollateralWithdrawalImpact(request: CollateralImpactRequest) {
    return this.ask('collateral/withdraw/impact', request, securedFinancingImpact)
  }

  evaluateFullRepaymentImpact(request: FullRepaymentImpactRequest) {
    return this.ask('repayment/full/impact', request, repaymentImpact)
  }

  evaluatePartialRepaymentImpact(request: PartialRepaymentImpactRequest) {
    return this.ask('repayment/partial/impact', request, repaymentImpact)
  }

  /**
   * Takes no arguments, yet posts an empty object, as `ask` needs a request body.
   */
  overview() {
    return this.ask('overview', {}, securedFinancingOverview)
  }

  /**
   * The answer wraps the line in a `secured_financing` field, which the action of the same purpose
   * unwraps.
   */
  fetchOne(request: { id: string }) {
    return this.ask('one', request, record({ secured_financing: securedFinancing }))
  }

  fetchOperationsList(request: OperationsRequest) {
    return this.ask('operations/list', request, pageOf(securedFinancingOperation))
  }

  fetchOneOperation(request: { operation_id: string }) {
    return this.ask('operations/one', request, record({ operation: securedFinancingOperation }))
  }

  getAvailableCollateral(request: { borrow_asset: string }) {
    return this.ask('collateral/available', request, availableCollateral)
  }

  getCollateralWithdrawalLimits(request: WithdrawalLimitsRequest) {
    return this.ask('collateral/withdraw/limits', request, collateralWithdrawalLimits)
  }

  /**
   * The post is awaited first, so the reader only runs on an answer that has arrived. `Answer` is
   * inferred from the reader, which is why the methods above state no return type: a changed
   * record changes their types as well.
   */
  private async ask<Answer>(path: string, request: object, answer: Reader<Answer>): Promise<Answer> {
    return readResult(answer, await this.doPost(path, request))
  }
}
