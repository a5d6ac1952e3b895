/*
 * Supplies the tabs of the earn introduction: a label for each product open to the user and five
 * promises with icon, title and description. Texts are translated on render, while the icons and
 * the choice of promises are fixed when the module loads.
 */
import { useAppSelector } from '@/core/state'
import { promiseIcon } from '@/home/parts/promiseIcon'
import { useLocale } from '@/i18n/useLocale'
import type { TabSectionTab } from '@/ui/controls/TabSection'

import { getFixedTermsLabel } from '../data/savings/savingsAssets'
import { useEarnProducts } from '../data/useEarnProducts'

/**
 * Icons used by more than one promise are made once and shared.
 */
const upTo = promiseIcon('percent')
const monthly = promiseIcon('calendar-days')
const daily = promiseIcon('calendar-sync')
const growth = promiseIcon('sprout')

/**
 * Each entry pairs the middle of a message key with an icon: `fixed.items.choose-term` becomes
 * `zero-state.earn.fixed.items.choose-term.title`. The outer names must match the product names,
 * since they are looked up by them.
 */
const promises = {
  fixed: [
    ['fixed.items.high-apy', upTo],
    ['fixed.items.choose-term', promiseIcon('calendar-check')],
    ['fixed.items.interest-at-term-end', monthly],
    ['fixed.items.auto-renewal', promiseIcon('repeat')],
    ['fixed.items.same-asset', growth],
  ],
  flexible: [
    ['flexible.items.high-apy', upTo],
    ['flexible.items.withdraw-anytime', promiseIcon('arrow-up-right')],
    ['flexible.items.daily-payouts', daily],
    ['flexible.items.low-minimum', promiseIcon('equal')],
    ['flexible.items.same-asset', growth],
  ],
  staking: [
    ['staking.items.high-apy', upTo],
    ['staking.items.daily-rewards', daily],
    ['staking.items.keep-rewards', promiseIcon('circle-slash-2')],
    ['staking.items.unstaking', monthly],
    ['staking.items.secure-custody', promiseIcon('shield-check')],
  ],
} as const

/** What each product is good for. Staking is mentioned only to those who can stake. */
export function useEarnPromises(): TabSectionTab[] {
  const { t, locale } = useLocale()
  const fixedTariffs = useAppSelector((state) => state.savingsStore.fixedTariffs)
  // Read from the store without asking the server, so the label follows whatever fixed tariffs are
  // held and changes once they arrive.
  const terms = getFixedTermsLabel(fixedTariffs, locale)
  return useEarnProducts().map((product) => ({
    label: t(`zero-state.earn.${product}.label`),
    items: promises[product].map(([key, logo]) => ({
      logo,
      title: t(`zero-state.earn.${key}.title`),
      description: t(`zero-state.earn.${key}.description`, { terms }),
    })),
  }))
}
