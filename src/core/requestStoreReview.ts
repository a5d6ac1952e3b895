import { storeReview } from '@/device/storeReview'

import { delay } from './platform'

/** Asks for a review at a good moment, a little after it. The system decides whether the user sees anything. */
export async function requestStoreReview(): Promise<void> {
  try {
    if (!(await storeReview.isAvailable())) return
    await delay(2000)
    await storeReview.request()
  } catch {}
}
