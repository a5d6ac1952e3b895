/*
 * Lays out the signed-in area as one native stack. A fixed list of routes goes to FeatureStack
 * together with one modal entry that is built on render, since its top padding comes from a hook.
 * FeatureStack merges each entry's options last, so what stands here wins over the stack's own
 * header and animation. The scroll provider wraps the stack because the floating headers in it
 * read the scroll state.
 */
import { ScrollEdgeProvider } from '@/ui/scroll/scrollEdge'

import { FeatureStack, type StackedScreen } from './FeatureStack'
import { useScreenBelowStatusBarOptions } from './screenOptions'

/**
 * Each name doubles as the React key, so it may stand here only once. A nested entry gets neither
 * a header nor a PageFrame.
 */
const screens: StackedScreen[] = [
  { name: '(tabs)', nested: true },
  { name: 'earn', nested: true },
  { name: 'borrow', nested: true },
  { name: 'card', nested: true },
  // It only leads on, to its tab.
  { name: 'exchange', options: { headerShown: false } },
  { name: 'search-currencies-list', options: { headerShown: false, animation: 'fade' } },
  { name: 'settings', title: 'settings-screen.header.title', options: { animation: 'slide_from_left' } },
  { name: 'settings/referrals/refer-a-friend', title: 'settings-screen.referrals.refer-a-friend.title' },
  { name: 'settings/account-type', title: 'settings-screen.account-type.title' },
  { name: 'settings/email', title: 'settings-screen.email.title' },
  { name: 'settings/change-email/index', title: 'settings-screen.email.title' },
  { name: 'settings/change-email/confirm', title: 'settings-screen.change-email.confirm.title' },
  { name: 'settings/display-currency', title: 'settings-screen.display-currency.title' },
  { name: 'settings/theme', title: 'settings-screen.theme.title' },
  { name: 'settings/sessions', title: 'settings-screen.sessions.title' },
  { name: 'settings/language', title: 'language.title' },
  { name: 'settings/statements', title: 'settings-screen.statements.title' },
  { name: 'products', title: 'explore-products.title' },
  { name: 'wallet/history', title: 'wallet-history-screen.header.title' },
  { name: 'address-book/index', title: 'address-book.address-list.title' },
  { name: 'address-book/assets-list', title: 'address-book.assets-list.title' },
  { name: 'address-book/add-address', title: 'address-book.add-address.title' },
]

/** The stack of the signed-in area: the tabs, and every other page pushed over them. */
export function LayoutStack() {
  const belowStatusBar = useScreenBelowStatusBarOptions()
  // No gesture closes it. Its contentStyle replaces the stack's own, so on mobile the page starts
  // below the status bar.
  const tfaRequired: StackedScreen = {
    name: 'tfa-required',
    options: {
      ...belowStatusBar,
      headerShown: false,
      presentation: 'fullScreenModal',
      animation: 'slide_from_bottom',
      gestureEnabled: false,
    },
  }
  return (
    <ScrollEdgeProvider>
      <FeatureStack screens={[...screens, tfaRequired]} />
    </ScrollEdgeProvider>
  )
}
