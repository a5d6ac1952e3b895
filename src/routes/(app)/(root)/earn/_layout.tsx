export { EarnStackLayout as default } from '@/earn/stack/EarnStackLayout'
