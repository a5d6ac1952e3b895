import type { ExploreProduct } from '../data/exploreProductsSlice'

/** What is open to the user. */
export interface ProductAccess {
  flags: Readonly<Partial<Record<string, boolean>>>
  borrow: boolean
  card: boolean
  staking: boolean
}

/** Products of former versions, which a saved catalogue may still name. */
const retired = ['portfolios', 'portfolio', 'buy-crypto'].map((name) => `explore-products.products.${name}`)

export function isProductVisible({ title, featureFlag }: ExploreProduct, access: ProductAccess): boolean {
  if (retired.includes(title)) return false
  if (title === 'explore-products.products.credit') return access.borrow
  if (title === 'explore-products.products.card') return access.card
  if (!featureFlag) return true
  if (featureFlag === 'featureEarnStaking') return access.flags.featureEarn === true && access.staking
  return access.flags[featureFlag] === true
}
