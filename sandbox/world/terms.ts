/*
 * Builds the terms a new world starts with: assets, networks, fees, limits and waiting times. The
 * facts stand in compact tables, whose rows asset, network and gate unfold into full records when
 * startTerms is called. The tables are joined by text: an asset's code finds its supplies,
 * contracts and gates, and a gate's name finds its network. A misspelt key therefore raises no
 * error but ends in null, an empty list or a fallback.
 */
import type { Asset, Gate, GateCommon, Rail, Terms } from './state.ts'
import { lendingTerms } from '../lending/state.ts'
import { savingsTerms } from '../savings/tariffs.ts'
import { stakingTerms } from '../staking/stakingTerms.ts'

const scopeNames: Record<string, string> = {
  w: 'wallet',
  p: 'portfolio',
  x: 'exchange',
  l: 'lending',
  s: 'site',
}

// code, name, price in EUR, change of the day, decimals, scopes, collateral up to
const assets: [string, string, string, string, number, string, string?][] = [
  ['BTC', 'Bitcoin', '60000', '2', 8, 'wpxl', '65'],
  ['ETH', 'Ethereum', '3000', '-1', 8, 'wpxl', '60'],
  ['USDT', 'Tether', '0.9', '0', 2, 'wpxl'],
  ['USDC', 'USD Coin', '0.9', '0', 2, 'wpxl'],
  ['EUR', 'Euro', '1', '0', 2, 'wpxl'],
  ['GBP', 'Pound Sterling', '1.2', '0', 2, 'wpx'],
  ['XRP', 'XRP', '0.5', '5', 6, 'wpxl', '50'],
  ['XLM', 'Stellar', '0.1', '0', 7, 'wpxl', '40'],
  ['SOL', 'Solana', '150', '4', 8, 'wpxl', '50'],
  ['TRX', 'TRON', '0.25', '-1', 6, 'wpxl', '45'],
  ['ADA', 'Cardano', '0.4', '1.5', 6, 'wpxl', '45'],
  ['LTC', 'Litecoin', '80', '-3', 8, 'wpxl', '50'],
  ['LINK', 'Chainlink', '12', '2.5', 8, 'wpxl', '45'],
  ['DOT', 'Polkadot', '4', '0', 8, 'wpxl', '40'],
  ['MATIC', 'Polygon', '0.2', '-0.5', 8, 'wpx'],
  ['SNT', 'Status', '0.02', '0', 8, 'x'],
  ['BNB', 'BNB', '500', '1', 8, 's'],
  ['USD', 'US Dollar', '0.9', '0', 2, ''],
]
/**
 * These codes get deposits, withdrawals and wallets switched off on the asset itself, whatever
 * their gates say.
 */
const closed = ['SNT', 'BNB', 'USD']

/**
 * First supply, then total_supply. An asset without a row, such as EUR, gets null for both.
 */
const supplies: Record<string, [string, string]> = {
  BTC: ['19900000', '21000000'],
  ETH: ['120700000', '120700000'],
  USDT: ['170000000000', '175000000000'],
  USDC: ['70000000000', '70000000000'],
  XRP: ['60000000000', '100000000000'],
  SOL: ['540000000', '610000000'],
  TRX: ['94700000000', '94700000000'],
}
const contracts: Record<string, [string, string][]> = {
  USDT: [
    ['ETH', '0xdac17f958d2ee523a2206206994597c13d831ec7'],
    ['TRX', 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t'],
    ['BNB', '0x55d398326f99059ff775485246999027b3197955'],
  ],
  USDC: [['ETH', '0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48']],
}

// gate, short name, full name, icon, addresses
const networks: [string, string, string, string, string][] = [
  ['bitcoin', 'BTC', 'Bitcoin', 'btc', '^(bc1[a-z0-9]{25,62}|[13][a-km-zA-HJ-NP-Z1-9]{25,34})$'],
  ['ethereum', 'ERC-20', 'Ethereum (ERC-20)', 'eth', '^0x[0-9a-fA-F]{40}$'],
  ['tron', 'TRC-20', 'Tron (TRC-20)', 'trx', '^T[1-9A-HJ-NP-Za-km-z]{33}$'],
  ['bsc', 'BEP-20', 'BNB Smart Chain (BEP-20)', 'bnb', '^0x[0-9a-fA-F]{40}$'],
  ['ripple', 'XRP', 'XRP Ledger', 'xrp', '^r[1-9A-HJ-NP-Za-km-z]{24,34}$'],
  ['stellar', 'XLM', 'Stellar', 'xlm', '^G[A-Z2-7]{55}$'],
  ['solana', 'SOL', 'Solana', 'sol', '^[1-9A-HJ-NP-Za-km-z]{32,44}$'],
  ['cardano', 'ADA', 'Cardano', 'ada', '^addr1[a-z0-9]{50,100}$'],
  ['litecoin', 'LTC', 'Litecoin', 'ltc', '^(ltc1[a-z0-9]{25,62}|[LM][a-km-zA-HJ-NP-Z1-9]{26,33})$'],
  ['polkadot', 'DOT', 'Polkadot', 'dot', '^1[1-9A-HJ-NP-Za-km-z]{46,47}$'],
]
/**
 * A lookup here tells a bank rail from a crypto network and gives the name the type Rail; a name
 * not listed becomes 'manual'.
 */
const rails: Record<string, Rail> = { sepa: 'sepa', fps: 'fps', swift: 'swift' }

/**
 * The numbers string holds four values parted by single spaces; a double space would shift them,
 * since gate splits at each one.
 */
type Row = [asset: string, gate: string, numbers: string, confirmations?: [number, number]]
// minimal deposit, minimal withdrawal, withdrawal fee, decimals; confirmations and their minutes
const gates: Row[] = [
  ['BTC', 'bitcoin', '0.0001 0.001 0.0005 8', [2, 20]],
  ['ETH', 'ethereum', '0.005 0.01 0.002 8', [12, 3]],
  ['USDT', 'tron', '1 10 1 6', [20, 1]],
  ['USDT', 'ethereum', '1 20 5 6', [12, 3]],
  ['USDT', 'bsc', '1 10 0.5 6'],
  ['USDT', 'solana', '1 10 1 6', [32, 1]],
  ['USDC', 'ethereum', '1 20 5 6', [12, 3]],
  ['XRP', 'ripple', '1 20 0.25 6', [1, 1]],
  ['XLM', 'stellar', '1 5 0.1 7', [1, 1]],
  ['SOL', 'solana', '0.01 0.05 0.01 8', [32, 1]],
  ['TRX', 'tron', '1 10 1 6', [20, 1]],
  ['ADA', 'cardano', '1 5 1 6', [15, 5]],
  ['LTC', 'litecoin', '0.01 0.05 0.001 8', [6, 15]],
  ['LINK', 'ethereum', '0.1 1 0.3 8', [12, 3]],
  ['DOT', 'polkadot', '0.1 1 0.1 8', [25, 5]],
  ['MATIC', 'ethereum', '1 10 5 8', [12, 3]],
  ['EUR', 'sepa', '10 20 1 2'],
  ['GBP', 'fps', '10 10 1 2'],
  ['USD', 'swift', '100 100 25 2'],
]

/**
 * USDT is the one asset with several gates, so there just the ethereum gate is the default;
 * elsewhere the single gate is. USDT on solana is listed with its network switched off. A row
 * without confirmations, such as bsc, gets null for target and minutes.
 */
function gate([asset, name, numbers, confirmations]: Row): Gate {
  const [minDeposit = '', minWithdrawal = '', fee = '', decimals] = numbers.split(' ')
  // Positions count from 1, and 0 means no crypto network. For bitcoin the result is 1, and
  // networks[0] supplies the code 'BTC'; for sepa it is -1 + 1 = 0, networks[-1] is undefined and
  // the code falls back to 'SEPA'.
  const position = networks.findIndex(([network]) => network === name) + 1
  const open = name !== 'swift'
  return {
    name,
    type: rails[name] ?? 'manual',
    network: {
      enabled: !(asset === 'USDT' && name === 'solana'),
      default: asset !== 'USDT' || name === 'ethereum',
      code: networks[position - 1]?.[1] ?? name.toUpperCase(),
      position,
    },
    deposit: {
      enabled: open,
      deactivate: false,
      minimal_amount: minDeposit,
      fee_base: '0',
      fee_percent: '0',
      confirmations_target: confirmations?.[0] ?? null,
      confirmations_mean_min: confirmations?.[1] ?? null,
    },
    withdraw: {
      enabled: open,
      deactivate: false,
      minimal_amount: minWithdrawal,
      fee_base: fee,
      fee_percent: '0',
      decimals: Number(decimals),
    },
  }
}

/**
 * Keyed by gate name, so a second row for the same asset and gate would replace the first. USDT
 * yields tron, ethereum, bsc and solana; SNT has no row and gets an empty record.
 */
const gatesOf = (code: string): Record<string, Gate> =>
  Object.fromEntries(gates.filter(([asset]) => asset === code).map((row) => [row[1], gate(row)]))

/**
 * The key in terms.assets stays MATIC although the ticker is POL, so lookups must use the code.
 * Scopes are read letter by letter: 'wpx' gives wallet, portfolio and exchange.
 */
const asset = ([code, name, price, change, decimals, scopes, ltv]: (typeof assets)[number]): Asset => ({
  name,
  ticker: code === 'MATIC' ? 'POL' : code,
  price,
  change,
  decimals,
  scopes: [...scopes].map((letter) => scopeNames[letter] ?? letter),
  collateral_ltv: ltv ?? null,
  supply: supplies[code]?.[0] ?? null,
  total_supply: supplies[code]?.[1] ?? null,
  contracts: (contracts[code] ?? []).map(([platform, address]) => ({
    platform_name: platform,
    contract_address: address,
    platform_logo: `/sandbox/pictures/${platform}.png`,
  })),
  deposit_enabled: !closed.includes(code),
  withdrawal_enabled: !closed.includes(code),
  wallets_enabled: !closed.includes(code),
  gates: gatesOf(code),
})

/**
 * index + 1 has to agree with the position that gate works out from the same table.
 */
const network = ([, short, full, icon, addresses]: (typeof networks)[number], index: number): GateCommon => ({
  network: { display_name: short, display_full_name: full, display_asset: icon, position: index + 1 },
  re: { re_address: addresses },
})

/**
 * Assets and networks are built anew on each call, so one world can change its own without
 * touching another's.
 */
export const startTerms = (): Terms => ({
  assets: Object.fromEntries(assets.map((row) => [row[0], asset(row)])),
  networks: Object.fromEntries(networks.map((row, index) => [row[0], network(row, index)])),
  exchange: { fee_percent: '0.5', min: '5', max: '100000', valid_for: 120, disabled: [] },
  savings: savingsTerms(),
  staking: stakingTerms(),
  cards: { price: '5', reissue_price: '5' },
  lending: lendingTerms(),
  whitelisting_periods: [24, 48, 168],
  timing: {
    payment: 86400,
    bank_details: 3,
    bank_registration: 5,
    address: 30,
    card_review: 12,
    card_issue: 6,
  },
})
