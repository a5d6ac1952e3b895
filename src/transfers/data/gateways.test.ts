/*
 * Table-driven checks of the plain helpers that pick a rail or a network, read a network from the
 * route, choose a start warning and judge the withdrawal limit. The cases about gateways build
 * them with one factory and name only the fields they turn on. No store, server or screen takes
 * part.
 */
import { type Gateway } from '@/wallet/data/assets/gateway'

import { fiatAddressGateway, fiatDepositGateway, fiatWithdrawalGateway, getDefaultNetwork } from './gateways'
import { isWithdrawalLimitReached } from './isWithdrawalLimitReached'
import { routeNetwork } from './routeNetwork'
import { startWarning } from './startWarning'

/**
 * Open in both directions, yet with both network flags off: such a gate cannot be selected by name
 * and serves only as the last fallback.
 */
const gate = (name: string, change: Partial<Gateway> = {}) =>
  ({
    name,
    type: 'manual',
    enabledDeposit: true,
    enabledWithdrawal: true,
    network: { enabled: false, default: false },
    ...change,
  }) as Gateway

test('a rail is the first that is open in its direction, and never SWIFT', () => {
  // The rail "sepa" is shut for deposits alone, so a deposit moves on to "fps" while the other two
  // finders still take "sepa".
  const gates = [
    gate('swift', { type: 'swift' }),
    gate('sepa', { type: 'sepa', deactivateDeposit: true }),
    gate('fps', { type: 'fps' }),
  ]
  const rails = [fiatDepositGateway, fiatWithdrawalGateway, fiatAddressGateway]
  expect(rails.map((find) => find({ gates })?.name)).toEqual(['fps', 'sepa', 'sepa'])
  expect(rails.map((find) => find({ gates: gates.slice(0, 1) }))).toEqual([undefined, undefined, undefined])
})

test.each([
  ['deposit', undefined, 'open'],
  ['deposit', 'usual', 'usual'],
  ['deposit', 'closed', 'open'],
  ['withdrawal', 'open', 'usual'],
] as const)('a %s that asks for the network %s takes %s', (direction, asked, taken) => {
  // The gate "closed" comes first but carries no flag, so asking for it falls back to the enabled
  // "open". For a withdrawal "open" drops out, which leaves the default "usual".
  const gates = [
    gate('closed'),
    gate('usual', { network: { enabled: false, default: true } }),
    gate('open', { network: { enabled: true, default: false }, enabledWithdrawal: false }),
  ]
  expect(getDefaultNetwork({ gates }, direction, asked)?.name).toBe(taken)
})

test.each([
  ['{"name":"tron","minAmountWithdrawal":"0"}', 'tron'],
  ['{"name":7}', undefined],
  ['tron', undefined],
  ['null', undefined],
])('the route text %s names the network %s', (text, name) => expect(routeNetwork(text)).toBe(name))

test.each([
  ['xrp', 'ripple', 'xrp'],
  ['usdc', 'ethereum', 'other'],
  ['usdc', 'solana', undefined],
  ['btc', 'ethereum', undefined],
])('%s on %s warns of %s', (code, network, warning) => expect(startWarning(code, network)).toBe(warning))

// The edge is exclusive: 100 less 99.6 leaves 0.4 and counts as reached, while 99.5 leaves exactly
// 0.5 and does not.
test.each([
  ['100', '99.6', true],
  ['100', '99.5', false],
  [undefined, '0', true],
])('a limit of %s with %s used is reached: %s', (max_amount, used_amount, reached) =>
  expect(isWithdrawalLimitReached({ max_amount, used_amount })).toBe(reached),
)
