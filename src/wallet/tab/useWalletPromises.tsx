import { useLocale } from '@/i18n/useLocale'
import { useCardTabVisibility } from '@/session/tabVisibility'
import type { TabSectionTab } from '@/ui/controls/TabSection'
import { Icon } from '@/ui/icons/Icon'
import type { IconName } from '@/ui/icons/icons'

const drawing = (name: IconName) =>
  function PromiseIcon({ color }: { color?: string }) {
    return <Icon name={name} size={16} color={color} />
  }

const oneApp = drawing('layout-grid')
const bank = drawing('landmark')
const security = drawing('shield-check')
const manage = drawing('sliders-horizontal')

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

const exchange = {
  area: 'swap',
  items: [
    ['swap.items.best-rate', drawing('badge-percent')],
    ['swap.items.trade-from-wallet', drawing('exchange')],
    ['swap.items.low-fees', drawing('receipt-text')],
    ['swap.items.global-liquidity', drawing('droplets')],
  ],
} as const

/** What the wallet is good for, by area. The card is mentioned only to those who can have one. */
export function useWalletPromises(): TabSectionTab[] {
  const { t } = useLocale()
  const withCard = useCardTabVisibility().shouldShowTab
  return (withCard ? [card, wallet, exchange] : [wallet, exchange]).map(({ area, items }) => ({
    label: t(`zero-state.wallet.${area}.label`),
    items: items.map(([key, logo]) => ({
      logo,
      title: t(`zero-state.wallet.${key}.title`),
      description: t(`zero-state.wallet.${key}.description`),
    })),
  }))
}
