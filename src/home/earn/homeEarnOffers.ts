/*
 * Brings savings assets and staking assets into one shape of offer, which the rows and the
 * navigation can use without knowing the source.
 */
import { getBestRate, type CombinedSavingsAsset } from '@/earn/data/savings/savingsAssets'
import type { StakingAssetInfo } from '@/earn/data/staking/stakingRecords'

/** An asset that can be saved or staked, at its best rate. */
export interface HomeEarnOffer {
  currency: string
  kind: 'savings' | 'staking'
  rate: string
  savingsTypes: ('flexible' | 'fixed')[]
  /**
   * Null for a stake, and for savings with fixed tariffs alone.
   */
  flexTariffId: string | null
}

export function savingsOffer(asset: CombinedSavingsAsset): HomeEarnOffer {
  const { currency, flexTariff, fixedTariffs } = asset
  return {
    currency,
    kind: 'savings',
    rate: getBestRate(asset),
    savingsTypes: [
      ...(flexTariff ? (['flexible'] as const) : []),
      ...(fixedTariffs.length > 0 ? (['fixed'] as const) : []),
    ],
    flexTariffId: flexTariff?.id ?? null,
  }
}

export function stakingOffer({ asset, apy }: StakingAssetInfo): HomeEarnOffer {
  return { currency: asset, kind: 'staking', rate: apy, savingsTypes: [], flexTariffId: null }
}
