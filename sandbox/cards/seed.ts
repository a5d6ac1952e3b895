/*
 * Gives the known users their applications, cards and card transactions. The constants are built
 * once, as the module loads: short rows become full transactions through irisTransaction, and
 * people gathers the records by nickname. seedCards then writes a copy of them over the users, who
 * must be in the world by then, as a missing one is skipped.
 */
import { newCard } from './issuing.ts'
import type { Application, Card, CardTransaction } from './records.ts'
import { DAY } from '../world/durations.ts'
import { findUser, timeText, type User, type World } from '../world/state.ts'

const onUsdt = { name: 'Virtual Card', wallet: 'USDT' }
const irisCard = newCard('crd100109-1', '4242', '08/29', '123', { ...onUsdt, wallet: 'USDC' })
const hugoCards: Card[] = [
  { ...newCard('crd100108-1', '4240', '08/26', '456', onUsdt), status: 'EXPIRED' },
  { ...newCard('crd100108-2', '4241', '11/28', '789', onUsdt), status: 'BLOCKED' },
]

type Row = Pick<CardTransaction, 'type' | 'status' | 'merchant_name'> & {
  at: number
  /** USD on the card, EUR at the merchant, USDC from the wallet, and the fee in USD */
  amounts: string
  reason?: string
}

/**
 * The time is given to the minute and read as UTC.
 */
const payment = (at: string, status: Row['status'], merchant_name: string, amounts: string): Row => ({
  type: 'PAYMENT',
  status,
  merchant_name,
  at: Date.parse(`${at}:00Z`),
  amounts,
})

const coffee = payment('2026-08-06T08:30', 'CLEARED', 'Corner Cafe', '10 9 10')
/**
 * 27 coffees, one a day from 6 August to 1 September, and four special rows make 31. They run from
 * oldest to newest, and so do the ids ctx100109-1 to ctx100109-31.
 */
const irisRows: Row[] = [
  ...Array.from({ length: 27 }, (_, day) => ({ ...coffee, at: coffee.at + day * DAY })),
  payment('2026-09-02T19:00', 'VOID', 'Night Hotel', '40 36 0 0.4'),
  {
    ...payment('2026-09-03T18:20', 'DECLINED', 'Sky Travel', '900 810 0'),
    reason: 'Not enough money in your USDC wallet.',
  },
  { ...payment('2026-09-04T12:00', 'CLEARED', 'Corner Cafe', '10 9 10'), type: 'REFUND' },
  payment('2026-09-05T13:00', 'PENDING', 'Green Market', '25 22.5 25'),
]

/** A day lies between two events. */
const events = {
  CLEARED: ['AUTHORIZATION', 'CLEARING'],
  VOID: ['AUTHORIZATION', 'REVERSAL'],
  PENDING: ['AUTHORIZATION'],
  DECLINED: ['DECLINE'],
}

/**
 * Takes at, amounts and reason out of the row, so that spreading the rest adds just type, status
 * and merchant. A refund gets a single REFUND event, whatever its status.
 */
function irisTransaction({ at, amounts, reason = '', ...row }: Row, index: number): CardTransaction {
  // '40 36 0 0.4' gives 40 USD, 36 EUR, 0 USDC and a fee of 0.4; with three numbers the fee is
  // '0'.
  const [billed = '', atMerchant = '', charged = '', fee = '0'] = amounts.split(' ')
  const values = {
    bill_value: { asset: 'USD', amount: billed },
    transaction_value: { asset: 'EUR', amount: atMerchant },
  }
  return {
    transaction_id: `ctx100109-${index + 1}`,
    ...row,
    created_at: timeText(at),
    ...values,
    wallet_value: { asset: 'USDC', amount: charged },
    fee: { asset: 'USD', amount: fee },
    card: { id: irisCard.id, last4: irisCard.last4 },
    decline_reason_message: reason,
    status_history: (row.type === 'REFUND' ? ['REFUND'] : events[row.status]).map((event, day) => ({
      event,
      created_at: timeText(at + day * DAY),
      ...values,
    })),
  }
}

const mayApply: Application = { status: 'NEEDS_APPLICATION', substatus: 'NOT_STARTED' }
const mayOrder: Application = { status: 'NOT_NEEDED', substatus: 'NOT_STARTED' }

const people: Record<string, Partial<User>> = {
  anna: { card_application: mayApply },
  ben: { card_application: mayOrder },
  cara: { card_application: null },
  emil: { card_application: mayApply },
  fred: { card_application: { status: 'COUNTRY_NOT_ALLOWED', substatus: 'NOT_STARTED' } },
  gina: { card_application: mayOrder },
  hugo: { card_application: mayOrder, cards: hugoCards },
  iris: {
    card_application: { status: 'APPROVED', substatus: 'APPROVED', card_result: { status: 'COMPLETED' } },
    cards: [irisCard],
    card_transactions: irisRows.map(irisTransaction),
  },
}

/** What the cards have taken from the wallets stands in the users' own histories. */
export function seedCards(world: World): void {
  for (const [nick, records] of Object.entries(people)) {
    const user = findUser(world, `${nick}@example.com`)
    // Copied through JSON, because handlers change cards in place: freezing one would otherwise
    // reach the constants and the worlds seeded after it. Ben and gina, who share mayOrder, also
    // get one each this way. Fields that people doesn't name keep their value.
    if (user) Object.assign(user, JSON.parse(JSON.stringify(records)))
  }
}
