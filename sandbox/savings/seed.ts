/*
 * Gives gina a savings past that adds up: flexible positions that equal the sum of their
 * transactions, one matured and one running fixed account, and a tariff of her own. Accounts and
 * histories are written oldest first, the order the list endpoints rely on when they reverse them.
 */
import { awaitMaturity } from './fixed.ts'
import { fixedTariff } from './tariffs.ts'
import { days } from '../world/history.ts'
import { findUser, type FixedAccount, type SavingsTransaction, type World } from '../world/state.ts'

/**
 * Takes the asset first, then makes one entry of the same type and amount for each time given.
 * Times are written to the minute; the seconds are added here.
 */
const entries =
  (asset: string) =>
  (type: SavingsTransaction['type'], amount: string, ...times: string[]): SavingsTransaction[] =>
    times.map((at) => ({ type, time: `${at}:00Z`, amount: { asset, amount } }))

const [usdt, eur] = [entries('USDT'), entries('EUR')]

/**
 * The interest has to fit the rate and period beside it: 300 at 6 for 3 months is 4.5, and 1000 at
 * 7 for 6 months is 35.
 */
const term = (principal: string, interest: string) => ({
  currency: 'USDT',
  principal: { value: { asset: 'USDT', amount: principal } },
  interest: { value: { asset: 'USDT', amount: interest } },
})

/** Only gina saves at the start. */
export function seedSavings(world: World): void {
  const gina = findUser(world, 'gina@example.com')
  // A world without her simply starts with no savings.
  if (!gina) return
  const matured: FixedAccount = {
    id: 'c81d4e2e-0f6b-4a57-8d90-7e6f5a4b3c2d',
    tariff_id: 'fix-usdt-m3',
    apr: '6',
    period: 'M3',
    status: 'MATURED',
    opened_at: '2026-06-01T12:00:00Z',
    matures_at: '2026-09-01T12:00:00Z',
    auto_renew: false,
    ...term('300', '4.5'),
  }
  const active: FixedAccount = {
    id: '5f0c2a9e-7b1d-4e6a-9c33-0a1b2c3d4e5f',
    tariff_id: 'fix-usdt-m6',
    apr: '7',
    period: 'M6',
    status: 'ACTIVE',
    opened_at: '2026-09-05T12:00:00Z',
    matures_at: '2027-03-05T12:00:00Z',
    auto_renew: true,
    ...term('1000', '35'),
  }
  // A change to one figure needs the others adjusted. For 'flex-usdt', 360 + 18 * 0.05 + 70 + 10 *
  // 0.06 - 231.5 = 200, with 0.9 + 0.6 = 1.5 of interest; 'flex-eur' ends at 0 after 34 * 0.1 =
  // 3.4.
  gina.savings = {
    flexible: {
      'flex-usdt': { balance: '200', interest: '1.5' },
      'flex-eur': { balance: '0', interest: '3.4' },
      'flex-btc': { balance: '0', interest: '0' },
    },
    fixed: [matured, active],
    individual_tariffs: [{ ...fixedTariff('USDT', 'M3', '9', '500', '5000'), id: 'ind-usdt-m3' }],
    transactions: {
      'flex-usdt': [
        ...usdt('DEPOSIT', '360', '2026-08-08T12:00'),
        ...usdt('INTEREST_ACCRUAL', '0.05', ...days('2026-08-09T00:00', 18)),
        ...usdt('DEPOSIT', '70', '2026-08-26T12:00'),
        ...usdt('INTEREST_ACCRUAL', '0.06', ...days('2026-08-27T00:00', 10)),
        ...usdt('WITHDRAWAL', '231.5', '2026-09-05T09:00'),
      ],
      'flex-eur': [
        ...eur('DEPOSIT', '1240', '2026-06-05T12:00'),
        ...eur('INTEREST_ACCRUAL', '0.1', ...days('2026-06-06T00:00', 34)),
        ...eur('WITHDRAWAL', '1243.4', '2026-07-09T12:00'),
      ],
      'fix-usdt-m3': [
        ...usdt('DEPOSIT', '300', '2026-06-01T12:00'),
        ...usdt('INTEREST_ACCRUAL', '4.5', '2026-09-01T12:00'),
        ...usdt('WITHDRAWAL', '300', '2026-09-01T12:00'),
      ],
      'fix-usdt-m6': usdt('DEPOSIT', '1000', '2026-09-05T12:00'),
    },
  }
  // Only the active account needs a wait; without it the term would never end. The matured one has
  // its payout in the history already.
  awaitMaturity(world, gina, active)
}
