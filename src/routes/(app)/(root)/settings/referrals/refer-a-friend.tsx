export { ReferAFriendScreen as default } from '@/settings/referrals/ReferAFriendScreen'
