import { apiActions } from '@/core/state'

import { ReferralsAPI, type ReferralHistoryRequest } from './ReferralsAPI'

const referralsAction = apiActions((dispatch) => ReferralsAPI.open(dispatch), 'referrals/')

export const fetchReferralProgram = referralsAction('fetchReferralProgram', (api) =>
  api.fetchReferralProgram(),
)

export const fetchReferralHistory = referralsAction(
  'fetchReferralHistory',
  (api, request: ReferralHistoryRequest) => api.fetchReferralHistory(request),
)
