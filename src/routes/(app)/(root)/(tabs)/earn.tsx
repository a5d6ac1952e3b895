export { EarnTabPage as default } from '@/earn/tab/EarnTabPage'
