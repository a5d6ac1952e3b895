import { balanceIsZero } from '@/core/decimal'

import type { TotalValue } from '../data/balances/walletSummary'

export type WalletView = 'loading' | 'zeroState' | 'content'

interface WalletState {
  total: TotalValue | null
  /** The first refresh of the balances has not settled yet. */
  awaited: boolean
  /** The user has skipped the introduction; undefined until that is known. */
  skipped: boolean | undefined
}

/** What the wallet tab shows. */
export function walletView({ total, awaited, skipped }: WalletState): WalletView {
  if (!total) return awaited ? 'loading' : 'content'
  if (!balanceIsZero(total.value) || skipped) return 'content'
  return skipped === undefined ? 'loading' : 'zeroState'
}

interface Scroll {
  offset: number
  /** Height of the part of the list that is on the screen. */
  visible: number
}

/** Whether the toolbar in the list can be seen. The header hides as much as the list leaves free above itself. */
export function toolbarInView(
  toolbar: { top: number; height: number },
  { offset, visible }: Scroll,
): boolean {
  return toolbar.top + toolbar.height >= offset && toolbar.top <= offset + visible
}
