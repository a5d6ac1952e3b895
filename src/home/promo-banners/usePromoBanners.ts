/*
 * Decides which promo banners the user sees and lets them be closed. Each entry of a fixed table
 * is looked up by id in a record of open areas, rebuilt on every render from sign-in,
 * verification, flags and tab visibility, and is then checked against the dismissed ids in the
 * store. Closing a banner changes the store first, which takes it out of the list, and then writes
 * the store's whole list to the phone.
 */
import { getState, useAppDispatch, useAppSelector } from '@/core/state'
import { setDismissedPromoBannersAsyncStorage } from '@/core/storage/asyncStorage'
import { useBorrowTabVisibility, useEarnTabVisibility } from '@/session/tabVisibility'
import { useAuth } from '@/session/useAuth'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import {
  navigateToCreditLine,
  navigateToEarnFixed,
  navigateToEarnStaking,
  navigateToExchange,
  navigateToSettingsReferralsReferAFriend,
} from '@/shell/navigation'
import type { IconName } from '@/ui/icons/icons'
import type { ColorRole } from '@/ui/theme/theme'

import { dismissPromoBanner } from '../data/promoBannersSlice'

export interface PromoBannerConfig {
  /** Names its texts, and is what the phone keeps once it is closed. */
  id: 'savings' | 'exchange' | 'credit-line' | 'staking' | 'referral'
  background: ColorRole
  icon: IconName
  onPress: () => void
}

/**
 * The order here is the order on screen, since the filter in the hook keeps it.
 */
const promoBanners: PromoBannerConfig[] = [
  { id: 'savings', background: 'promoBannerSavingsBackground', icon: 'waves', onPress: navigateToEarnFixed },
  {
    id: 'exchange',
    background: 'promoBannerExchangeBackground',
    icon: 'exchange',
    onPress: navigateToExchange,
  },
  {
    id: 'credit-line',
    background: 'promoBannerCreditLineBackground',
    icon: 'borrow',
    onPress: navigateToCreditLine,
  },
  { id: 'staking', background: 'promoBannerStakingBackground', icon: 'earn', onPress: navigateToEarnStaking },
  {
    id: 'referral',
    background: 'promoBannerReferralBackground',
    icon: 'gift',
    onPress: navigateToSettingsReferralsReferAFriend,
  },
]

/** The banners of the areas that are open to the user, less those that were closed. */
export function usePromoBanners() {
  const dispatch = useAppDispatch()
  const dismissedIds = useAppSelector((state) => state.promoBannersStore.dismissedIds)
  const { store, isVerified } = useAuth()
  const { featureEarnStaking } = useFeatureFlags()
  const earn = useEarnTabVisibility().shouldShowTab
  const borrow = useBorrowTabVisibility().shouldShowTab

  // Keyed by banner id. An id without an entry here would be looked up as undefined, and its
  // banner would not show.
  const open = {
    savings: earn,
    exchange: store.loggedIn,
    'credit-line': borrow,
    // Only once staking is there for everybody: its list of accounts does not count.
    staking: earn && featureEarnStaking,
    referral: store.loggedIn && isVerified,
  }

  function dismiss(id: string) {
    dispatch(dismissPromoBanner(id))
    // Read from the store after the dispatch: the dismissedIds of this render lack the id just
    // closed, and also others closed before the next render. Saving the older list would lose
    // them.
    void setDismissedPromoBannersAsyncStorage(getState().promoBannersStore.dismissedIds)
  }

  return { banners: promoBanners.filter(({ id }) => open[id] && !dismissedIds.includes(id)), dismiss }
}
