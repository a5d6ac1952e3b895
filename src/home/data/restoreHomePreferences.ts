import { dispatch } from '@/core/state'
import {
  getDismissedPromoBannersAsyncStorage,
  getRecommendedDismissedAsyncStorage,
} from '@/core/storage/asyncStorage'

import { setDismissedPromoBanners } from './promoBannersSlice'
import { setRecommendedDismissed } from './recommendedSectionSlice'

/** What the user has put away stays away after a restart. */
export async function restoreHomePreferences(): Promise<void> {
  dispatch(setDismissedPromoBanners(await getDismissedPromoBannersAsyncStorage()))
  dispatch(setRecommendedDismissed(await getRecommendedDismissedAsyncStorage()))
}
