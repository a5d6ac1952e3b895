/*
 * Holds the list of pages that share one floating header, as plain data without any JSX.
 * floatingScreen turns one such entry into a Stack.Screen: name becomes both the route and the
 * key, title goes to the header, and options are laid over the floating defaults. An entry with
 * nothing but a name is complete; its header then has no title to start with.
 */
import type { NativeStackNavigationOptions } from 'expo-router'

import type { MessageKey } from '@/i18n/i18n'

/**
 * Unlike the type of the same name in FeatureStack, it has no mark for nested navigators:
 * floatingScreen gives every entry a header.
 */
export interface StackedScreen {
  name: string
  /** Without one the title stays empty until the page declares a header of its own. */
  title?: MessageKey
  /**
   * Spread before headerShown and header in floatingScreen, so an entry can change the animation
   * but can neither hide nor swap the header.
   */
  options?: NativeStackNavigationOptions
}

/** Pages with a floating header and a way back, in the order in which the stack declares them. */
export const floatingScreens: StackedScreen[] = [
  { name: 'settings', title: 'settings-screen.header.title', options: { animation: 'slide_from_left' } },
  { name: 'settings/referrals/referral-history', title: 'settings-screen.referrals.referral-history.title' },
  { name: 'settings/referrals/refer-a-friend', title: 'settings-screen.referrals.refer-a-friend.title' },
  { name: 'settings/account-type', title: 'settings-screen.account-type.title' },
  { name: 'settings/email', title: 'settings-screen.email.title' },
  { name: 'settings/change-password' },
  { name: 'settings/change-email/index', title: 'settings-screen.email.title' },
  { name: 'settings/change-email/confirm', title: 'settings-screen.change-email.confirm.title' },
  { name: 'settings/display-currency', title: 'settings-screen.display-currency.title' },
  { name: 'settings/theme', title: 'settings-screen.theme.title' },
  { name: 'settings/tfa' },
  { name: 'settings/sessions', title: 'settings-screen.sessions.title' },
  { name: 'settings/language', title: 'language.title' },
  { name: 'settings/statements', title: 'settings-screen.statements.title' },
  { name: 'wallet-currencies-list' },
  { name: 'products', title: 'explore-products.title' },
  { name: 'deposit' },
  { name: 'deposit/details' },
  { name: 'withdraw/crypto' },
  { name: 'withdraw/fiat' },
  { name: 'withdraw/confirmation' },
  { name: 'wallet/history', title: 'wallet-history-screen.header.title' },
  { name: 'wallet/history/transaction-details' },
  { name: 'wallet/history/payment-details' },
  { name: 'address-book/index', title: 'address-book.address-list.title' },
  { name: 'address-book/assets-list', title: 'address-book.assets-list.title' },
  { name: 'address-book/add-address', title: 'address-book.add-address.title' },
  { name: 'address-book/confirmation' },
]
