import { account } from './account/account.ts'
import { assets } from './assets/assets.ts'
import { finance } from './finance/finance.ts'
import type { Family } from './machinery/endpoints.ts'
import { remoteConfiguration } from './remote-configuration/remoteConfiguration.ts'
import { statistics } from './statistics/statistics.ts'
import { wallets } from './wallets/wallets.ts'

/** All that the app can ask. A new family is one file beside this one and a name in this list. */
export const families: Family[] = [account, finance, wallets, assets, statistics, remoteConfiguration]
