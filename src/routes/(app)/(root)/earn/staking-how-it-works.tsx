export { EarnStakingHowItWorksScreen as default } from '@/earn/how-it-works/EarnStakingHowItWorksScreen'
