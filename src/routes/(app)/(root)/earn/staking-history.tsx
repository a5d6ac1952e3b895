export { EarnStakingHistoryScreen as default } from '@/earn/staking-history/EarnStakingHistoryScreen'
