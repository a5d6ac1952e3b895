export { CardHomeScreen as default } from '@/card/home/CardHomeScreen'
