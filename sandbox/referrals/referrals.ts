/*
 * Serves a signed-in user's referral link with its reward, and the friends they invited page by
 * page; the family also names the functions that seed and review invitations.
 */
import { reviewInvitations } from './invitations.ts'
import { addInvitations } from './seed.ts'
import { type Family, signedIn } from '../machinery/endpoints.ts'
import { count } from '../machinery/fields.ts'

export const referrals: Family = {
  base: '/api/product/application/referrals',
  wrapped: true,
  start: addInvitations,
  review: reviewInvitations,
  endpoints: {
    'POST v1/referral-program/get': signedIn({}, ({ user: { referral } }) => ({
      link: { code: referral.code },
      reward: { to_referrer: referral.reward },
    })),
    'POST v1/referral-history/get': signedIn(
      { limit: count, offset: count },
      ({ user }, { limit, offset }) => {
        const { invitations } = user.referral
        // Reversing makes a copy, so sorting leaves the stored list alone, and among equal times
        // the invitation added last comes first.
        const invoices = invitations
          .toReversed()
          .sort((a, b) => b.updated_at.localeCompare(a.updated_at))
          .slice(offset, offset + limit)
          .map(({ link, updated_at, referee, status }) => ({ link, updated_at, referee, status }))
        return { invoices, count: invitations.length }
      },
    ),
  },
}
