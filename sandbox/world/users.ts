/*
 * Fills a new world with ready-made users and plays out the past of those who have one. addUsers
 * builds each user from defaults and a row of people, then runs the events listed in histories
 * under the same nick. Before each event the world's clock is set to the event's time, so that
 * whatever reads world.now sees that date. Events change the user and the world directly, hence
 * their order counts.
 */
import { type Amount, daily, deposit, entry, type Event, exchange, withdrawal } from './history.ts'
import { newUser } from './newUser.ts'
import type { User, World } from './state.ts'
import { setPaymentStatus } from '../finance/payments.ts'

// name, full name, country, secret of the authenticator, and what is special
const people: [string, string, string, string, Partial<User>?][] = [
  ['anna', 'Anna Berg', 'DE', 'JBSWY3DPEHPK3PXP'],
  ['ben', 'Ben Carter', 'GB', 'M4AINHEP65EA4NFH', { tfa: 'totp', google: true }],
  ['cara', 'Cara Diaz', 'ES', '6YPVYXRCOSNOXIV5', { activated: false, verification: 'unverified' }],
  ['dora', 'Dora Evans', 'IE', 'NHNTDF3OVU33QXGE', { verification: 'unverified' }],
  ['emil', 'Emil Fischer', 'AT', 'A2WYB4RHUAFCP674'],
  ['fred', 'Fred Gomez', 'ES', '2DH4FZJRTOBM3RY2', { google: true, document_expiry: 'expired' }],
  ['gina', 'Gina Hoffmann', 'DE', 'AMESHCJ7KTB5ASYL'],
  ['hugo', 'Hugo Jansen', 'NL', 'AR4HEHYRA3BKMMNJ'],
  ['iris', 'Iris Keller', 'AT', 'I5QSWMLV73HAP5WD'],
]

/**
 * Such pairs go to entry as its third argument, the short text first; cardEntry passes [short,
 * merchant] in the same place.
 */
const reward: [string, string] = ['Reward', 'Invitation reward']
const flexible: [string, string] = ['Savings', 'Flexible savings']
const fixed: [string, string] = ['Savings', 'Fixed savings']
const staking: [string, string] = ['Staking', 'Staking of SOL']
const collateral: [string, string] = ['Collateral', 'Collateral of your credit line']
const borrowed: [string, string] = ['Credit line', 'Borrowed from your credit line']
const repaid: [string, string] = ['Credit line', 'Repayment of your credit line']

/**
 * One id marks all collateral movements of a line: those of closed are -0.1 BTC and later 0.1 BTC,
 * which cancel out.
 */
const lines = {
  first: '7f3c1a52-9b0e-4d6a-8c21-5e2f6d7a9b10',
  pending: '2d90b7e4-61c8-4f35-a7d2-9c0e1b3f5a68',
  atRisk: 'b5e8f013-4a27-4c9d-9e61-0d7c2a8b6f34',
  rejected: '91a6c3d7-e5f0-4b82-8a14-6f3d9e0c7b25',
  liquidated: '4c7d0e92-3b5a-4168-b9f3-a2e1d8c60f57',
  closed: 'e03f5b18-7c6d-4ea9-92b0-5d4a1c8f7e36',
}

/**
 * Keys must match the nicks in people; a misspelt one is ignored silently. Events run as written,
 * without sorting by time. Amounts depend on each other: the EUR amounts under gina, 4996.6 - 1240
 * + 1243.4, come to 5000, so changing one shifts the sum.
 */
const histories: Record<string, Event[]> = {
  anna: [
    deposit('2026-06-01T09:00', '500 EUR'),
    deposit('2026-06-02T10:15', '0.3005 BTC'),
    deposit('2026-06-03T11:30', '2.1 ETH'),
    deposit('2026-06-10T08:20', '1500 USDT', 'tron'),
    deposit('2026-06-11T16:45', '10 XRP'),
    ...exchange('2026-07-01T12:00', '0.1 ETH', '298.5 EUR', '1.5 EUR', 'ex_1a07'),
    withdrawal('2026-09-05T09:00', '548.5 EUR', 'processing'),
    withdrawal('2026-09-05T10:15', '0.0505 BTC', 'pending'),
    deposit('2026-09-05T14:00', '0.01 BTC', 'bitcoin', false),
  ],
  ben: [
    deposit('2026-05-04T09:00', '3000 EUR'),
    deposit('2026-05-05T10:00', '0.6 BTC'),
    deposit('2026-05-06T11:00', '4.2 ETH'),
    deposit('2026-05-07T12:00', '1480 USDT', 'tron'),
    deposit('2026-05-08T13:00', '363.2 XRP'),
    deposit('2026-05-11T09:00', '100 XLM'),
    withdrawal('2026-06-15T10:00', '100 XLM'),
    withdrawal('2026-06-16T11:00', '0.08 BTC'),
    withdrawal('2026-06-17T12:00', '180 EUR'),
    deposit('2026-07-02T09:00', '300 GBP'),
    entry('2026-07-20T10:15', '20 USDT', reward, 'rw100102-1'),
    ...daily('2026-08-05T09:00', 32, (at, n) =>
      exchange(at, '10 EUR', '19.9 XRP', '0.1 XRP', `ex_2b${n + 9}`),
    ),
  ],
  fred: [
    deposit('2026-04-01T09:00', '120 EUR'),
    deposit('2026-04-02T09:00', '0.01 BTC'),
    deposit('2026-04-03T09:00', '200 XLM'),
  ],
  gina: [
    deposit('2025-05-19T09:00', '12.823456789 SOL'),
    entry('2025-07-29T08:00', '-9 SOL', staking, 'st100107-1-1'),
    entry('2026-03-10T08:00', '0.3 SOL', staking, 'st100107-1-223'),
    deposit('2026-05-20T09:00', '2694.25 USDT', 'tron'),
    deposit('2026-05-21T09:00', '4996.6 EUR'),
    deposit('2026-05-22T09:00', '1.2 ETH'),
    deposit('2026-05-22T10:00', '0.05 BTC'),
    deposit('2026-05-25T09:00', '2500 USDC'),
    deposit('2026-05-26T09:00', '8000 TRX'),
    entry('2026-06-01T12:00', '-300 USDT', fixed, 'sv_3c01'),
    entry('2026-06-05T12:00', '-1240 EUR', flexible, 'sv_3c02'),
    entry('2026-07-09T12:00', '1243.4 EUR', flexible, 'sv_3c03'),
    entry('2026-08-08T12:00', '-360 USDT', flexible, 'sv_3c04'),
    entry('2026-08-26T12:00', '-70 USDT', flexible, 'sv_3c05'),
    entry('2026-09-01T12:00', '304.5 USDT', fixed, 'sv_3c01'),
    entry('2026-09-04T08:00', '-1 SOL', staking, 'st100107-1-402'),
    entry('2026-09-05T09:00', '231.5 USDT', flexible, 'sv_3c06'),
    entry('2026-09-05T12:00', '-1000 USDT', fixed, 'sv_3c07'),
  ],
  hugo: [
    deposit('2025-03-04T09:00', '1.80956789 BTC'),
    entry('2025-03-05T14:30', '-0.4 BTC', collateral, lines.first),
    entry('2025-03-06T10:00', '500 EUR', borrowed, 'op1-100108'),
    entry('2025-03-06T16:00', '-500 EUR', repaid, 'op2-100108'),
    deposit('2026-01-09T09:00', '16 ETH'),
    entry('2026-02-10T10:00', '-0.1 BTC', collateral, lines.closed),
    entry('2026-02-10T10:05', '1000 EUR', borrowed, 'op3-100108'),
    entry('2026-02-11T09:00', '-1000 EUR', repaid, 'op4-100108'),
    entry('2026-02-11T09:05', '0.1 BTC', collateral, lines.closed),
    entry('2026-03-01T10:00', '-1 ETH', collateral, lines.liquidated),
    entry('2026-03-01T10:05', '1700 EUR', borrowed, 'op5-100108'),
    entry('2026-04-03T10:00', '-0.5 ETH', collateral, lines.rejected),
    entry('2026-04-04T10:00', '0.5 ETH', collateral, lines.rejected),
    deposit('2026-05-12T09:00', '1200.5 USDT'),
    entry('2026-07-01T10:00', '-0.2 BTC', collateral, 'op6-100108'),
    entry('2026-07-02T10:00', '0.1 BTC', collateral, 'op7-100108'),
    entry('2026-07-28T09:00', '9500 EUR', borrowed, 'op8-100108'),
    withdrawal('2026-08-02T09:00', '100 EUR', 'processing'),
    {
      at: '2026-08-02T15:00',
      // Fails a withdrawal six hours after it was made. It picks the last element of payments, so
      // it relies on the withdrawal listed just before being that element; an event put between
      // them that appends a payment would be hit instead. With no payments it does nothing.
      run: (world, user) => {
        const payment = user.payments.at(-1)
        if (payment) setPaymentStatus(world, user, payment, 'failed')
      },
    },
    withdrawal('2026-08-03T09:00', '9734.49 EUR'),
    entry('2026-09-04T17:30', '-5 ETH', collateral, lines.atRisk),
    entry('2026-09-04T18:00', '11096.96 EUR', borrowed, 'op47-100108'),
    entry('2026-09-05T10:00', '-562.47 EUR', repaid, 'op50-100108'),
    entry('2026-09-05T11:00', '-0.075 BTC', collateral, lines.pending),
  ],
  iris: [
    deposit('2026-07-01T09:00', '790 USDC'),
    deposit('2026-07-02T09:00', '220 USDT', 'tron'),
    entry('2026-08-04T12:00', '-5 USDC', ['Card fee', 'Virtual card fee'], 'crd100109-1'),
    ...daily('2026-08-05T10:15', 4, (at, n) => [entry(at, '20 USDT', reward, `rw100109-${n}`)]),
    ...daily('2026-08-06T08:30', 27, (at, n) => [
      cardEntry(at, '-10 USDC', 'Card payment', 'Corner Cafe', n),
    ]),
    cardEntry('2026-09-04T12:00', '10 USDC', 'Card refund', 'Corner Cafe', 30),
    cardEntry('2026-09-05T13:00', '-25 USDC', 'Card payment', 'Green Market', 31, 'pending'),
  ],
}

/**
 * The id serves both as the entry's own and as its card transaction, which links the two. It
 * contains 100109, so this helper fits just the ninth user, and number must differ between calls:
 * the refund takes 30, the pending payment 31.
 */
function cardEntry(
  at: string,
  amount: Amount,
  short: string,
  merchant: string,
  number: number,
  status?: 'pending',
) {
  const id = `ctx100109-${number}`
  return entry(at, amount, [short, merchant], id, { card: id, status })
}

export function addUsers(world: World): void {
  people.forEach(([nick, name, country, totp_secret, more], index) => {
    // The id follows from the row's place: index 0 gives 100101, index 8 gives 100109. Histories
    // have such ids written into their entries, so a row inserted in the middle would break the
    // match.
    const id = String(100101 + index)
    // Later members win: the values common to these users replace those of newUser, and more comes
    // last so that a row can still set activated to false or verification to 'unverified'.
    const user: User = {
      ...newUser(id, `${nick}@example.com`, '2025-03-01T08:00:00Z'),
      password: 'Secret-pass-1',
      name,
      country,
      activated: true,
      verification: 'verified',
      totp_secret,
      ...more,
    }
    user.bank.registration = 'active'
    if (nick === 'iris') user.withdrawals.max = '0'
    const now = world.now
    for (const { at, run } of histories[nick] ?? []) {
      // The times in histories end with the minutes; ':00Z' completes them and makes them UTC.
      // Without the Z, Date.parse would take them as local time and the past would depend on the
      // machine.
      world.now = Date.parse(at + ':00Z')
      // The user is not in world.users yet, so an event has to work with the user it is handed;
      // findUser would not find it.
      run(world, user)
    }
    // Without this the world would stay at the time of the last event.
    world.now = now
    world.users.push(user)
  })
  // With nine people this is 100109, so the next nextNumber for 'user' gives 100110 and no id is
  // given out twice.
  world.numbers.user = 100100 + people.length
}
