export { FundingSourceScreen as default } from '@/card/funding-source/FundingSourceScreen'
