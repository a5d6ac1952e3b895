import { keyValueStore } from '@/device/keyValueStore'
import type { AccountRecord } from '@/session/accountRecord'
import type { TotalBalance } from '@/wallet/data/balances/walletSummary'
import type { FinanceConfig } from '@/wallet/data/finance/FinanceAPI'

import { defaultThemeMode, type ThemeMode } from '../constants'
import { createQueue } from '../createQueue'

/** The entries of the phone's key-value store. Values are JSON texts. Nothing secret belongs here. */
export enum EAsyncStorageKey {
  data = 'data',
  language = 'language',
  deviceLanguage = 'deviceLanguage',
  initialUrl = 'push-notification-link',
  transactionIdStorageName = 'tid',
  hiddenBalances = 'hiddenBalances',
  accountId = 'accountId',
  hiddenSmallBalances = 'hiddenSmallBalances',
  startingUrlStorageName = 'url',
  cookiesConfig = 'c-config',
  theme = 'theme',
  firstOpenSent = 'firstOpenSent',
  exploreProducts = 'exploreProducts',
  dismissedPromoBanners = 'dismissedPromoBanners',
  zeroStateSkipped = 'zeroStateSkipped',
  recommendedDismissed = 'recommendedDismissed',
  intercomUser = 'intercomUser',
}

/** What the signed-in area shows at launch, before the service answers. Each writer adds its own members. */
export interface CachedDataRecord {
  account?: AccountRecord
  config?: Pick<FinanceConfig, 'currencies' | 'circle_enabled'>
  total_value?: { currency: string; value: string } | null
  /** By asset code, as the server writes it. */
  balances?: Record<string, CachedBalance>
  statisticsTotalBalance?: TotalBalance
  /** JSON text of the totals by asset code. */
  statisticsTotalBalanceByAsset?: string
  devicePushToken?: string
}

/** Amounts are decimal texts, the values in the display currency; null is what the server could not tell. */
export interface CachedBalance {
  balance: string | null
  on_hold: string
  balance_value: string | null
  on_hold_value: string
  balance_is_small: boolean
}

/** The stored value, or null when there is none that can be read. */
export async function getAsyncStorage<Value = unknown>(key: EAsyncStorageKey): Promise<Value | null> {
  try {
    const text = await keyValueStore.get(key)
    return text ? JSON.parse(text) : null
  } catch {
    return null
  }
}

/** A failed write leaves the entry as it was. */
export async function setAsyncStorage(key: EAsyncStorageKey, value: unknown): Promise<void> {
  try {
    await keyValueStore.set(key, JSON.stringify(value))
  } catch {}
}

export async function removeAsyncStorage(key: EAsyncStorageKey): Promise<void> {
  try {
    await keyValueStore.remove(key)
  } catch {}
}

/** Changes that read before they write run one after another, so that none loses what another has stored. */
const inTurn = createQueue()

/** Adds the members of a patch to the stored record, if there is one. */
function mergeAsyncStorage(key: EAsyncStorageKey, patch: object): Promise<void> {
  return inTurn(async () => setAsyncStorage(key, { ...(await getAsyncStorage<object>(key)), ...patch }))
}

export function getDataAsyncStorage(): Promise<CachedDataRecord | null> {
  return getAsyncStorage(EAsyncStorageKey.data)
}

/**
 * Adds members to the cached record. The arrival of an account drops whatever was stored for another one; what came
 * ahead of it, after a sign-in, is its own. A record that cannot be read stays as it is until it is removed.
 */
export function setDataAsyncStorage(patch: CachedDataRecord): Promise<void> {
  return inTurn(async () => {
    try {
      const text = await keyValueStore.get(EAsyncStorageKey.data)
      const stored: CachedDataRecord = text ? JSON.parse(text) : {}
      const sameUser =
        !patch.account || !stored.account || String(stored.account.id) === String(patch.account.id)
      await keyValueStore.set(
        EAsyncStorageKey.data,
        JSON.stringify(sameUser ? { ...stored, ...patch } : patch),
      )
    } catch {}
  })
}

export function removeDataAsyncStorage(): Promise<void> {
  return inTurn(() => removeAsyncStorage(EAsyncStorageKey.data))
}

export function getLanguageAsyncStorage(): Promise<string | null> {
  return getAsyncStorage(EAsyncStorageKey.language)
}

export function setLanguageAsyncStorage(language: string): Promise<void> {
  return setAsyncStorage(EAsyncStorageKey.language, language)
}

/** The attribution service's id of the link through which the user came. */
export function getTransactionIdAsyncStorage(): Promise<string | null> {
  return getAsyncStorage(EAsyncStorageKey.transactionIdStorageName)
}

export function setTransactionIdAsyncStorage(id: string): Promise<void> {
  return setAsyncStorage(EAsyncStorageKey.transactionIdStorageName, id)
}

export function removeTransactionIdAsyncStorage(): Promise<void> {
  return removeAsyncStorage(EAsyncStorageKey.transactionIdStorageName)
}

export function getHiddenBalancesAsyncStorage(): Promise<boolean | null> {
  return getAsyncStorage(EAsyncStorageKey.hiddenBalances)
}

export function setHiddenBalancesAsyncStorage(hidden: boolean): Promise<void> {
  return setAsyncStorage(EAsyncStorageKey.hiddenBalances, hidden)
}

export function removeHiddenBalancesAsyncStorage(): Promise<void> {
  return removeAsyncStorage(EAsyncStorageKey.hiddenBalances)
}

/** The account that chose whether small balances are hidden. */
export function getAccountIdAsyncStorage(): Promise<string | null> {
  return getAsyncStorage(EAsyncStorageKey.accountId)
}

export function setAccountIdAsyncStorage(id: string): Promise<void> {
  return setAsyncStorage(EAsyncStorageKey.accountId, id)
}

export interface HiddenSmallBalances {
  wallet?: boolean
}

export function getHiddenSmallBalancesAsyncStorage(): Promise<HiddenSmallBalances | null> {
  return getAsyncStorage(EAsyncStorageKey.hiddenSmallBalances)
}

export function setHiddenSmallBalancesAsyncStorage(patch: HiddenSmallBalances): Promise<void> {
  return mergeAsyncStorage(EAsyncStorageKey.hiddenSmallBalances, patch)
}

export function removeHiddenSmallBalancesAsyncStorage(): Promise<void> {
  return inTurn(() => removeAsyncStorage(EAsyncStorageKey.hiddenSmallBalances))
}

/** A path inside the app that opens once a user is signed in. */
export function getStartingUrlAsyncStorage(): Promise<string | null> {
  return getAsyncStorage(EAsyncStorageKey.startingUrlStorageName)
}

export function removeStartingUrlAsyncStorage(): Promise<void> {
  return removeAsyncStorage(EAsyncStorageKey.startingUrlStorageName)
}

export async function getThemeAsyncStorage(): Promise<ThemeMode> {
  return (await getAsyncStorage<ThemeMode>(EAsyncStorageKey.theme)) ?? defaultThemeMode
}

export function setThemeAsyncStorage(theme: ThemeMode): Promise<void> {
  return setAsyncStorage(EAsyncStorageKey.theme, theme)
}

export async function getFirstOpenSentAsyncStorage(): Promise<boolean> {
  return (await getAsyncStorage(EAsyncStorageKey.firstOpenSent)) === true
}

export function setFirstOpenSentAsyncStorage(): Promise<void> {
  return setAsyncStorage(EAsyncStorageKey.firstOpenSent, true)
}

export async function getDismissedPromoBannersAsyncStorage(): Promise<string[]> {
  const ids = await getAsyncStorage(EAsyncStorageKey.dismissedPromoBanners)
  return Array.isArray(ids) ? ids : []
}

export function setDismissedPromoBannersAsyncStorage(ids: string[]): Promise<void> {
  return setAsyncStorage(EAsyncStorageKey.dismissedPromoBanners, ids)
}

/** The tabs whose introduction was skipped. */
export interface ZeroStateSkipped {
  wallet?: boolean
  earn?: boolean
  borrow?: boolean
}

export function getZeroStateSkippedAsyncStorage(): Promise<ZeroStateSkipped | null> {
  return getAsyncStorage(EAsyncStorageKey.zeroStateSkipped)
}

export function setZeroStateSkippedAsyncStorage(patch: ZeroStateSkipped): Promise<void> {
  return mergeAsyncStorage(EAsyncStorageKey.zeroStateSkipped, patch)
}

export async function getRecommendedDismissedAsyncStorage(): Promise<boolean> {
  return (await getAsyncStorage(EAsyncStorageKey.recommendedDismissed)) === true
}

export function setRecommendedDismissedAsyncStorage(): Promise<void> {
  return setAsyncStorage(EAsyncStorageKey.recommendedDismissed, true)
}

export function removeRecommendedDismissedAsyncStorage(): Promise<void> {
  return removeAsyncStorage(EAsyncStorageKey.recommendedDismissed)
}

/** Removes what belongs to the user who signs out; what belongs to the phone stays. */
export async function clearAsyncStorage(): Promise<void> {
  await removeDataAsyncStorage()
  await removeTransactionIdAsyncStorage()
  await removeHiddenBalancesAsyncStorage()
  await removeHiddenSmallBalancesAsyncStorage()
  await removeAsyncStorage(EAsyncStorageKey.accountId)
  await removeStartingUrlAsyncStorage()
  await removeAsyncStorage(EAsyncStorageKey.initialUrl)
  await removeAsyncStorage(EAsyncStorageKey.exploreProducts)
  await removeAsyncStorage(EAsyncStorageKey.dismissedPromoBanners)
  await inTurn(() => removeAsyncStorage(EAsyncStorageKey.zeroStateSkipped))
  await removeRecommendedDismissedAsyncStorage()
}
