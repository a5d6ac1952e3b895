export { EarnFixedDetailsScreen as default } from '@/earn/fixed-details/EarnFixedDetailsScreen'
