export { EarnHowItWorksScreen as default } from '@/earn/how-it-works/EarnHowItWorksScreen'
