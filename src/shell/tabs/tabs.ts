/*
 * Lists the tabs once, for the bar, the header titles and the navigator's screens alike. The const
 * assertion keeps the names as literals, from which TabName is derived, so a new entry widens that
 * type by itself.
 */
import type { MessageKey } from '@/i18n/i18n'
import type { IconName } from '@/ui/icons/icons'

interface Tab {
  name: string
  label: MessageKey
  icon: IconName
  selectedIcon: IconName
  /** Title of the header until the page sets another. */
  title?: MessageKey
}

/** In the order of the bar. */
export const tabs = [
  { name: 'home', label: 'tabs.home', icon: 'home', selectedIcon: 'home-filled' },
  {
    name: 'portfolio',
    label: 'tabs.portfolio',
    icon: 'exchange',
    selectedIcon: 'exchange',
    title: 'exchange-screen.header.title',
  },
  { name: 'wallet', label: 'tabs.wallet', icon: 'wallet', selectedIcon: 'wallet-filled' },
  { name: 'earn', label: 'tabs.earn', icon: 'earn', selectedIcon: 'earn-filled', title: 'earn.title' },
  { name: 'borrow', label: 'tabs.borrow', icon: 'borrow', selectedIcon: 'borrow-filled' },
] as const satisfies Tab[]

/**
 * Joined with Tab so that title can be read on entries that lack one.
 */
export type TabItem = Tab & { name: TabName }
export type TabName = (typeof tabs)[number]['name']
