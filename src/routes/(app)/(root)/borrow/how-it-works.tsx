export { HowItWorksPage as default } from '@/borrow/how-it-works/HowItWorksPage'
