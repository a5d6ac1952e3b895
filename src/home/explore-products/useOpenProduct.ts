/*
 * Turns a pressed product into a navigation, looked up by its title, with the verification check
 * in front for products that require it.
 */
import { useVerification } from '@/auth/verification/useVerification'
import {
  navigateToCard,
  navigateToCreditLine,
  navigateToEarnFixed,
  navigateToEarnFlexible,
  navigateToEarnStaking,
  navigateToExchange,
  navigateToSettingsReferralsReferAFriend,
  navigateToWallet,
} from '@/shell/navigation'

import type { ExploreProduct } from '../data/exploreProductsSlice'

/**
 * The keys must equal the product titles to the letter. Two of them, `savings` and `fixed`, lead
 * to the same page.
 */
const targets = new Map<string, () => void>([
  ['explore-products.products.wallet', navigateToWallet],
  ['explore-products.products.swap', navigateToExchange],
  ['explore-products.products.card', navigateToCard],
  ['explore-products.products.credit', navigateToCreditLine],
  ['explore-products.products.referral', navigateToSettingsReferralsReferAFriend],
  ['explore-products.products.savings', navigateToEarnFixed],
  ['explore-products.products.flexible', navigateToEarnFlexible],
  ['explore-products.products.fixed', navigateToEarnFixed],
  ['explore-products.products.staking', navigateToEarnStaking],
])

function navigateToProduct({ title }: ExploreProduct): void {
  // A title without an entry does nothing when pressed.
  targets.get(title)?.()
}

/** Gives what opens a product, or the identity verification where that has to come first. */
export function useOpenProduct() {
  const { checkVerification } = useVerification()
  // The navigation is handed to `checkVerification` as a callback, not run here, so an unverified
  // user isn't taken to the product at once.
  return (product: ExploreProduct) =>
    product.requiresVerification
      ? checkVerification(() => navigateToProduct(product))
      : navigateToProduct(product)
}
