/*
 * Builds the translated tabs of the wallet's introduction from three constant tables. Each table
 * names an area and pairs item keys with icons; the hook picks the tables, then turns the keys
 * into texts on each render, so they follow the current language.
 */
import { promiseIcon } from '@/home/parts/promiseIcon'
import { useLocale } from '@/i18n/useLocale'
import { useCardTabVisibility } from '@/session/tabVisibility'
import type { TabSectionTab } from '@/ui/controls/TabSection'

/**
 * Created once at module level and shared: manage, for example, serves two card items and one
 * wallet item.
 */
const oneApp = promiseIcon('layout-grid')
const bank = promiseIcon('landmark')
const security = promiseIcon('shield-check')
const manage = promiseIcon('sliders-horizontal')

const card = {
  area: 'card',
  items: [
    ['card.items.spending-power', oneApp],
    ['card.items.debit-card', bank],
    ['card.items.zero-fees', security],
    ['card.items.more-freedom', manage],
    ['card.items.mobile-wallet', manage],
  ],
} as const

const wallet = {
  area: 'wallet',
  items: [
    ['wallet.items.all-assets', oneApp],
    ['wallet.items.personal-iban', bank],
    ['wallet.items.security', security],
    ['wallet.items.multi-network', manage],
  ],
} as const

/**
 * The area is 'swap', not the constant's name, and it goes into the label key:
 * zero-state.wallet.swap.label.
 */
const exchange = {
  area: 'swap',
  items: [
    ['swap.items.best-rate', promiseIcon('badge-percent')],
    ['swap.items.trade-from-wallet', promiseIcon('exchange')],
    ['swap.items.low-fees', promiseIcon('receipt-text')],
    ['swap.items.global-liquidity', promiseIcon('droplets')],
  ],
} as const

/** What the wallet is good for, by area. The card is mentioned only to those who can have one. */
export function useWalletPromises(): TabSectionTab[] {
  const { t } = useLocale()
  const withCard = useCardTabVisibility().shouldShowTab
  // The order here is the order of the tabs. Item keys already contain their area, so
  // 'card.items.zero-fees' becomes zero-state.wallet.card.items.zero-fees.title.
  return (withCard ? [card, wallet, exchange] : [wallet, exchange]).map(({ area, items }) => ({
    label: t(`zero-state.wallet.${area}.label`),
    items: items.map(([key, logo]) => ({
      logo,
      title: t(`zero-state.wallet.${key}.title`),
      description: t(`zero-state.wallet.${key}.description`),
    })),
  }))
}
