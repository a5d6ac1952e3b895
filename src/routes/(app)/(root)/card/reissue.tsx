export { ReissueScreen as default } from '@/card/reissue/ReissueScreen'
