import { type Asset } from '@/wallet/data/assets/asset'
import { PAYMENT_GATEWAYS, type Gateway } from '@/wallet/data/assets/gateway'

export type Direction = 'deposit' | 'withdrawal'

/** The bank rails that the app offers. */
export type Rail = 'sepa' | 'fps'
export type RailGateway = Gateway & { type: Rail }

type Gated = Pick<Asset, 'gates'> | undefined

function rails(asset: Gated): RailGateway[] {
  return (asset?.gates ?? []).filter(
    (gate): gate is RailGateway => gate.type === PAYMENT_GATEWAYS.SEPA || gate.type === PAYMENT_GATEWAYS.FPS,
  )
}

export function fiatDepositGateway(asset: Gated): RailGateway | undefined {
  return rails(asset).find((gate) => gate.enabledDeposit && !gate.deactivateDeposit)
}

export function fiatWithdrawalGateway(asset: Gated): RailGateway | undefined {
  return rails(asset).find((gate) => gate.enabledWithdrawal && !gate.deactivateWithdrawal)
}

/** A bank account can be saved while its rail is closed. */
export function fiatAddressGateway(asset: Gated): RailGateway | undefined {
  return rails(asset)[0]
}

function networksFor(asset: Gated, direction: Direction): Gateway[] {
  return (asset?.gates ?? []).filter(
    (gate) =>
      gate.type === PAYMENT_GATEWAYS.MANUAL &&
      (direction === 'deposit' ? gate.enabledDeposit : gate.enabledWithdrawal),
  )
}

/** The networks among which a deposit or a withdrawal lets the user choose, in the server's order. */
export function selectableNetworks(asset: Gated, direction: Direction): Gateway[] {
  return networksFor(asset, direction).filter(({ network }) => network.enabled || network.default)
}

/** The network that is taken when nobody has chosen one. */
export function getActiveGateway(asset: Gated, direction: Direction): Gateway | undefined {
  const candidates = networksFor(asset, direction)
  return (
    candidates.find(({ network }) => network.enabled) ??
    candidates.find(({ network }) => network.default) ??
    candidates[0]
  )
}

export function findNetwork(networks: readonly Gateway[], name: string | undefined): Gateway | undefined {
  return networks.find((gate) => gate.name === name)
}

/** The network that was asked for if it can be chosen, else the active one. */
export function getDefaultNetwork(
  asset: Gated,
  direction: Direction,
  asked: string | undefined,
): Gateway | undefined {
  return findNetwork(selectableNetworks(asset, direction), asked) ?? getActiveGateway(asset, direction)
}
