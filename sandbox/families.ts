import { account } from './account/account.ts'
import { addressBook } from './address-book/addressBook.ts'
import { assets } from './assets/assets.ts'
import { cards } from './cards/cards.ts'
import { exchange } from './exchange/exchange.ts'
import { finance } from './finance/finance.ts'
import { lending } from './lending/lending.ts'
import type { Family } from './machinery/endpoints.ts'
import { referrals } from './referrals/referrals.ts'
import { remoteConfiguration } from './remote-configuration/remoteConfiguration.ts'
import { savings } from './savings/savings.ts'
import { staking } from './staking/staking.ts'
import { statistics } from './statistics/statistics.ts'
import { wallets } from './wallets/wallets.ts'

/** All that the app can ask. A new family is one folder beside this file and a name in this list. */
export const families: Family[] = [
  account,
  finance,
  addressBook,
  wallets,
  assets,
  statistics,
  exchange,
  savings,
  staking,
  lending,
  cards,
  referrals,
  remoteConfiguration,
]
