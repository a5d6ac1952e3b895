import { balanceIsZero } from '@/core/decimal'
import { isSameData } from '@/core/isSameData'
import type { CachedBalance } from '@/core/storage/asyncStorage'
import { getAssetTicker } from '@/core/text/assetTicker'

import { assetType, getDecimalDigits, type AssetType } from './assetKinds'
import type { AssetInfo } from './AssetsAPI'
import type { AssetScope } from './assetTerms'
import { readGateway, type Gateway } from './gateway'
import type { CurrencyConfig } from '../finance/FinanceAPI'

/**
 * What the app knows of an asset. Plain data: an update makes a new record, and an update that changes nothing
 * keeps the old one, so that a row is drawn again only when something on it is different.
 */
export interface Asset {
  /** In lower case. */
  code: string
  /** What labels show for the code. */
  ticker: string
  type: AssetType
  isFiat: boolean
  decimalDigits: number
  name: string
  /** Address of the picture; empty if there is none. */
  logo: string
  /** Decimal text; empty while it is unknown, which is not zero. */
  balance: string
  /** The balance in the display currency; null while it is unknown. */
  balanceValue: string | null
  onHold: string | null
  onHoldValue: string | null
  /** The server's judgement. An asset without a balance counts as small. */
  balanceIsSmall: boolean
  depositEnabled: boolean
  withdrawalEnabled: boolean
  /** The asset belongs in the wallet. */
  walletsEnabled: boolean
  /** In the server's order; null until the configuration has arrived. */
  gates: Gateway[] | null
  params: Record<string, unknown> | null
  scopes: AssetScope[]
}

export type Assets = Readonly<Partial<Record<string, Asset>>>

/** An asset of which only the code, and perhaps the name, is known. */
export function createAsset(anyCase: string, name = ''): Asset {
  const code = anyCase.toLowerCase()
  const type = assetType(code)
  return {
    code,
    ticker: getAssetTicker(code),
    type,
    isFiat: type === 'fiat',
    decimalDigits: getDecimalDigits(code),
    name,
    logo: '',
    balance: '',
    balanceValue: null,
    onHold: null,
    onHoldValue: null,
    balanceIsSmall: true,
    depositEnabled: false,
    withdrawalEnabled: false,
    walletsEnabled: false,
    gates: null,
    params: null,
    scopes: [],
  }
}

/** What an answer says of an asset, ready to be merged into its record. */
export type AssetUpdate = readonly [code: string, fields: Partial<Asset>]

export function infoUpdate({ asset, asset_name, logos, params, scopes }: AssetInfo): AssetUpdate {
  return [
    asset,
    {
      ticker: getAssetTicker(asset),
      name: asset_name ?? '',
      logo: logos?.size_128 ?? '',
      params: params ?? null,
      scopes: scopes ?? [],
    },
  ]
}

export function configUpdate(code: string, config: CurrencyConfig): AssetUpdate {
  return [
    code,
    {
      depositEnabled: config.deposit_enabled ?? false,
      withdrawalEnabled: config.withdrawal_enabled ?? false,
      walletsEnabled: config.wallets_enabled ?? false,
      gates: (config.gates ?? []).map(readGateway),
    },
  ]
}

export function balanceUpdate(code: string, record: CachedBalance, known?: Asset): AssetUpdate {
  const { balance, on_hold, balance_value, on_hold_value, balance_is_small } = record
  // An amount that could not be read leaves the known one, but never a zero beside what may be a fortune.
  const former = known && !balanceIsZero(known.balance) ? known.balance : ''
  return [
    code,
    {
      onHold: on_hold,
      balanceValue: balance_value,
      onHoldValue: on_hold_value,
      balanceIsSmall: balance_is_small,
      balance: balance ?? former,
    },
  ]
}

/** Merges updates into the cache, and hands back the same cache when they bring nothing new. */
export function updateAssets(assets: Assets, updates: Iterable<AssetUpdate>): Assets {
  const changed = new Map<string, Asset>()
  for (const [anyCase, fields] of updates) {
    const code = anyCase.toLowerCase()
    const known = changed.get(code) ?? findAsset(assets, code)
    const asset = { ...(known ?? createAsset(code)), ...fields }
    if (!isSameData(asset, known)) changed.set(code, asset)
  }
  return changed.size ? { ...assets, ...Object.fromEntries(changed) } : assets
}

/** Codes come from links and screens too: a name that every object knows is no asset. */
export function findAsset(assets: Assets, anyCase: string | null | undefined): Asset | undefined {
  const code = (anyCase ?? '').toLowerCase()
  return Object.hasOwn(assets, code) ? assets[code] : undefined
}
