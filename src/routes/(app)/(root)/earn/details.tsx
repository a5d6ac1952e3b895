export { EarnDetailsScreen as default } from '@/earn/savings-details/EarnDetailsScreen'
