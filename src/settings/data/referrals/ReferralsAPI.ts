import { BaseAPI } from '@/core/api/BaseAPI'
import {
  list,
  money,
  nullable,
  number,
  orElse,
  readResult,
  record,
  text,
  textOrEmpty,
  time,
  type Read,
} from '@/core/api/readers'
import { config } from '@/core/config'

const link = orElse(record({ code: textOrEmpty }), { code: '' })

const program = record({ link, reward: record({ to_referrer: money }) })

const historyItem = record({
  link,
  updated_at: nullable(time),
  referee: record({ email: text }),
  /** `message` is the server's own wording of `type`. */
  status: record({ type: textOrEmpty, message: textOrEmpty }),
})

const historyPage = record({ invoices: list(historyItem), count: number })

export type ReferralProgram = Read<typeof program>
export type ReferralHistoryItem = Read<typeof historyItem>

export interface ReferralHistoryRequest {
  limit: number
  offset: number
}

/** The user's invitation code, its reward, and the friends who have used it. */
export class ReferralsAPI extends BaseAPI {
  get base() {
    return `${config().baseURL}/product/application/referrals`
  }

  async fetchReferralProgram() {
    return readResult(program, await this.doPost('v1/referral-program/get', {}))
  }

  async fetchReferralHistory(request: ReferralHistoryRequest) {
    return readResult(historyPage, await this.doPost('v1/referral-history/get', request))
  }
}
