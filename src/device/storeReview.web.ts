import { call } from '@/device/preview/call'
import type { StoreReview } from '@/device/storeReview'

export const storeReview: StoreReview = {
  isAvailable: () => call('storeReview', 'isAvailable', [], () => false),
  request: () => call('storeReview', 'request', [], () => {}),
}
