import { createAppThunk } from '@/core/state'

import { ReferralsAPI, type ReferralHistoryRequest } from './ReferralsAPI'

export const fetchReferralProgram = createAppThunk(
  'referrals/fetchReferralProgram',
  async (_: void, { dispatch }) => (await ReferralsAPI.open(dispatch)).fetchReferralProgram(),
)

export const fetchReferralHistory = createAppThunk(
  'referrals/fetchReferralHistory',
  async (request: ReferralHistoryRequest, { dispatch }) =>
    (await ReferralsAPI.open(dispatch)).fetchReferralHistory(request),
)
