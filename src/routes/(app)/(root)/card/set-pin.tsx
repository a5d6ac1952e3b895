export { SetPinScreen as default } from '@/card/pin/SetPinScreen'
