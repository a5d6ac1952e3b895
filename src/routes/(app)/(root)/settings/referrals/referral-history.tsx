export { ReferralHistoryScreen as default } from '@/settings/referrals/ReferralHistoryScreen'
