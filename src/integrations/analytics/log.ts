import { isProdEnv } from '@/core/config'
import { getFirstOpenSentAsyncStorage, setFirstOpenSentAsyncStorage } from '@/core/storage/asyncStorage'
import { i18n } from '@/i18n/i18n'
import { logEventAppsFlyer } from '@/integrations/attribution/appsFlyer'
import { analytics, type AnalyticsParams } from '@/integrations/sdk/analytics'

import { trackAmplitude } from './amplitude'
import { events } from './vocabulary'

/** Every event goes this way, to one service after the other. No caller waits for it, and it never fails. */
export async function logUnifiedEvent(name: string, params: AnalyticsParams): Promise<void> {
  const record = { ...getCommonEventParams(), ...params }
  try {
    await analytics.logEvent(name, record)
  } catch {}
  logEventAppsFlyer(name, record)
  trackAmplitude(name, record)
}

function getCommonEventParams() {
  return { locale: i18n.locale }
}

export function logScreenViewed(screen_name: string, extra?: AnalyticsParams): void {
  void logUnifiedEvent(events.screenViewed, { screen_name, ...extra })
  // Product analytics builds its user journeys on an event of this name.
  trackAmplitude('screen_view', { screen_name, ...getCommonEventParams(), ...extra })
}

export function logScreenView(screen_name: string | undefined, extra?: AnalyticsParams): void {
  if (screen_name) logScreenViewed(screen_name, extra)
}

export function logElementTapped(screen_name: string, element_name: string, extra?: AnalyticsParams): void {
  void logUnifiedEvent(events.elementTapped, { screen_name, element_name, ...extra })
}

export function logScrolled(
  screen_name: string,
  scroll_depth_percent: number,
  scroll_direction: ScrollDirection,
  extra?: AnalyticsParams,
): void {
  void logUnifiedEvent(events.scrolled, { screen_name, scroll_depth_percent, scroll_direction, ...extra })
}

export function logFormSubmitted(
  screen_name: string,
  form_type: string,
  validation_passed: boolean,
  extra?: AnalyticsParams,
): void {
  void logUnifiedEvent(events.formSubmitted, { screen_name, form_type, validation_passed, ...extra })
}

export function logSearchExecuted(screen_name: string, search_query: string): void {
  void logUnifiedEvent(events.searchExecuted, { screen_name, search_query })
}

export interface DepositInitiated {
  asset_type: 'fiat' | 'crypto'
  asset_name: string
  network?: string
}

export function logDepositInitiated(params: DepositInitiated): void {
  void logUnifiedEvent(events.depositInitiated, { ...params })
}

/** Amounts as decimal text. */
export interface WithdrawalInitiated {
  asset_type: 'fiat' | 'crypto'
  amount: string
  network: string
  fee_estimate?: string
}

export function logWithdrawalInitiated(params: WithdrawalInitiated): void {
  const { amount, fee_estimate } = params
  void logUnifiedEvent(events.withdrawalInitiated, {
    ...params,
    amount: parseFloat(amount),
    fee_estimate: fee_estimate ? parseFloat(fee_estimate) : fee_estimate,
  })
}

export function logWalletConnected(params: AnalyticsParams): void {
  void logUnifiedEvent(events.walletConnected, params)
}

export function logReferralShared(screen: string): void {
  void logUnifiedEvent(events.referralShared, { screen })
}

/** Once for each installation: the mark is set first, so that a failed delivery is not repeated. */
export async function logAppFirstOpenOnce(): Promise<void> {
  if (await getFirstOpenSentAsyncStorage()) return
  await setFirstOpenSentAsyncStorage()
  void logUnifiedEvent(events.appFirstOpen, {})
}

/** Names the user to app analytics, in production only; null clears it. Never fails. */
export async function setUserIdAnalytics(id: string | null): Promise<void> {
  if (!isProdEnv) return
  try {
    await analytics.setUserId(id)
  } catch {}
}

export type ScrollDirection = 'down' | 'up'

interface VerticalScroll {
  nativeEvent: {
    contentOffset: { y: number }
    contentSize: { height: number }
    layoutMeasurement: { height: number }
  }
}

const scrollBuckets = [100, 75, 50, 30]
let lastScrollOffset = 0

/** How far down a list has come, for the end of a drag; null where there is nothing to tell. */
export function getScrollAnalyticsData({
  nativeEvent,
}: VerticalScroll): { depthPercent: number; direction: ScrollDirection } | null {
  const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
  if (contentSize.height <= layoutMeasurement.height) return null
  const direction = contentOffset.y >= lastScrollOffset ? 'down' : 'up'
  lastScrollOffset = contentOffset.y
  const seen = contentOffset.y + layoutMeasurement.height
  const depthPercent = scrollBuckets.find((bucket) => seen * 100 >= bucket * contentSize.height)
  return depthPercent === undefined ? null : { depthPercent, direction }
}
