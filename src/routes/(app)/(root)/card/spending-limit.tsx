export { SpendingLimitScreen as default } from '@/card/spending-limit/SpendingLimitScreen'
