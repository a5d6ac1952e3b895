/*
 * Turns lists of tariffs or staking pools into what an explanation page needs: message keys for
 * its introduction, steps and rate, and the values for their placeholders. The keys are fixed for
 * each product; only the values depend on the server's terms and the locale. Nothing is translated
 * here, the page does that when it draws the texts.
 */
import { getAssetTicker } from '@/core/text/assetTicker'
import type { MessageKey } from '@/i18n/i18n'
import { formatList } from '@/ui/format/formatList'

import { getFixedTermsLabel } from '../data/savings/savingsAssets'
import type { FixedTariff, FlexTariff } from '../data/savings/savingsRecords'
import { formatStakingWaiting } from '../data/staking/formatStakingWaiting'
import type { StakingAssetInfo } from '../data/staking/stakingRecords'

interface Passage {
  title: MessageKey
  description: MessageKey
}

export interface ExplanationTexts {
  introduction: MessageKey
  steps: Passage[]
  rate: Passage
  /** Today's terms, for the translations that name them by placeholders. */
  values: Record<string, string>
}

/**
 * The literal types let the compiler check keys built from these numbers against the known
 * messages; plain numbers would not pass as `MessageKey`.
 */
const numbers = [1, 2, 3, 4] as const

/**
 * For `fixed` and 2 the keys are `earn.how-it-works.fixed.steps.2-title` and
 * `earn.how-it-works.fixed.steps.2`.
 */
const savingsSteps = (product: 'fixed' | 'flexible') =>
  numbers.map((number): Passage => ({
    title: `earn.how-it-works.${product}.steps.${number}-title`,
    description: `earn.how-it-works.${product}.steps.${number}`,
  }))

const and = (items: string[], locale: string) => formatList(items, 'conjunction', locale)

/**
 * A currency has one fixed tariff per period, so BTC for two periods must still be named once. The
 * set keeps the order in which currencies first appear.
 */
const currencies = (tariffs: { currency: string }[]) => [...new Set(tariffs.map(({ currency }) => currency))]

export const flexibleTexts = (tariffs: FlexTariff[], locale: string): ExplanationTexts => ({
  introduction: 'earn.how-it-works.flexible.intro.description',
  steps: savingsSteps('flexible'),
  rate: {
    title: 'earn.how-it-works.flexible.apy.title',
    description: 'earn.how-it-works.flexible.apy.description1',
  },
  values: { pool_names: and(currencies(tariffs), locale) },
})

export const fixedTexts = (tariffs: FixedTariff[], locale: string): ExplanationTexts => ({
  introduction: 'earn.how-it-works.fixed.intro.description',
  steps: savingsSteps('fixed'),
  rate: {
    title: 'earn.how-it-works.fixed.apr.title',
    description: 'earn.how-it-works.fixed.apr.description',
  },
  values: { pool_names: and(currencies(tariffs), locale), terms: getFixedTermsLabel(tariffs, locale) },
})

export function stakingTexts(pools: StakingAssetInfo[], locale: string): ExplanationTexts {
  // Says one phrase per pool and joins them in the manner of the locale. In English, TRX with a
  // minimum of 1 and SOL with 0.010 give `TRX — 1 TRX and SOL — 0.010 SOL`. Amounts are inserted
  // as the server wrote them, not reformatted.
  const each = (say: (pool: StakingAssetInfo, ticker: string) => string) =>
    and(
      pools.map((pool) => say(pool, getAssetTicker(pool.asset))),
      locale,
    )
  return {
    introduction: 'earn.staking.how-it-works.intro.description',
    steps: numbers.map((number) => ({
      title: `earn.staking.how-it-works.steps.${number}.title`,
      description: `earn.staking.how-it-works.steps.${number}.description`,
    })),
    rate: {
      title: 'earn.staking.how-it-works.apy.title',
      description: 'earn.staking.how-it-works.apy.description1',
    },
    values: {
      pool_names: each(({ asset }) => asset),
      min_deposits: each((pool, ticker) => `${ticker} — ${pool.min_deposit_amount} ${ticker}`),
      activation_periods: each(
        (pool, ticker) => `${ticker} ${formatStakingWaiting(pool.staking_waiting, locale)}`,
      ),
      unbonding_periods: each(
        (pool, ticker) => `${ticker} ${formatStakingWaiting(pool.unstaking_waiting, locale)}`,
      ),
    },
  }
}
