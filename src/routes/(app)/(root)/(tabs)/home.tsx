export { HomeScreen as default } from '@/home/tab/HomeScreen'
