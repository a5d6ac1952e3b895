export { EarnStakingDetailsScreen as default } from '@/earn/staking-details/EarnStakingDetailsScreen'
