import type { Family } from '../endpoints.ts'
import { account } from './account.ts'
import { assets } from './assets.ts'
import { finance } from './finance.ts'
import { remoteConfiguration } from './remoteConfiguration.ts'
import { statistics } from './statistics.ts'
import { wallets } from './wallets.ts'

/** All that the app can ask. A new family is one file beside this one and a name in this list. */
export const families: Family[] = [account, finance, wallets, assets, statistics, remoteConfiguration]
