import { useIsEarnStakingEnabled } from './staking/useIsEarnStakingEnabled'

export type EarnProduct = 'fixed' | 'flexible' | 'staking'

const savings: readonly EarnProduct[] = ['fixed', 'flexible']
const all: readonly EarnProduct[] = [...savings, 'staking']

/** What is open to the user, in the order of every row of tabs. */
export function useEarnProducts(): readonly EarnProduct[] {
  return useIsEarnStakingEnabled() ? all : savings
}

/** The place of a product that a link may have named; the first one for any other name. */
export function productIndex(products: readonly EarnProduct[], name: string | undefined): number {
  return Math.max(
    0,
    products.findIndex((product) => product === name),
  )
}
