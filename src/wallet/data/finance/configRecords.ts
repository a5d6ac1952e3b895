import {
  decimal,
  dictionary,
  flag,
  list,
  mapped,
  number,
  oneOf,
  optional,
  orElse,
  present,
  record,
  text,
  textOrEmpty,
  type Read,
} from '@/core/api/readers'

import { PAYMENT_GATEWAYS } from '../assets/gateway'

const countFrom = (least: number) =>
  mapped(present, (value) => (Number.isInteger(value) && Number(value) >= least ? Number(value) : undefined))

const terms = {
  enabled: optional(flag),
  deactivate: optional(flag),
  minimal_amount: optional(decimal),
  fee_base: optional(decimal),
  fee_percent: optional(decimal),
}

const gateConfig = record({
  name: optional(text),
  type: optional(oneOf(Object.values(PAYMENT_GATEWAYS))),
  network: optional(
    record({
      enabled: orElse(flag, false),
      default: orElse(flag, false),
      code: optional(text),
      position: optional(number),
    }),
  ),
  deposit: optional(
    record({
      ...terms,
      confirmations_target: optional(countFrom(1)),
      confirmations_mean_min: optional(countFrom(1)),
    }),
  ),
  withdraw: optional(record({ ...terms, decimals: optional(countFrom(0)) })),
})
export type GateConfig = Read<typeof gateConfig>

const switches = {
  deposit_enabled: optional(flag),
  withdrawal_enabled: optional(flag),
  wallets_enabled: optional(flag),
}

/** One asset's switches and its routes: any member may be missing. */
export const currencyConfig = record({ ...switches, gates: optional(list(gateConfig)) })
export type CurrencyConfig = Read<typeof currencyConfig>

/** Asked for by itself, it is asked for because of its routes. */
export const currencyConfigWithGates = record({ ...switches, gates: list(gateConfig) })

const networkTexts = record({
  display_name: textOrEmpty,
  display_full_name: textOrEmpty,
  display_asset: textOrEmpty,
  position: orElse(number, 9999),
})

/** How a network is shown, and the pattern that its addresses match. */
const gateCommonConfig = record({
  network: networkTexts,
  re: orElse(record({ re_address: text }), { re_address: '' }),
})
export type GateCommonConfig = Read<typeof gateCommonConfig>

export const financeConfig = record({
  circle_enabled: orElse(flag, false),
  currencies: dictionary(currencyConfig),
  gates_common: orElse(dictionary(gateCommonConfig), {}),
})
export type FinanceConfig = Read<typeof financeConfig>
