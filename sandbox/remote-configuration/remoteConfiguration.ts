/*
 * Keeps the settings of each world, starting from a fixed set, and lets a client read or patch
 * them without signing in.
 */
import { type Family, open } from '../machinery/endpoints.ts'
import { isRecord, merge } from '../machinery/merge.ts'
import { Refusal } from '../machinery/refusal.ts'

/**
 * Switches are the texts 'true' and 'false', and lists and objects are JSON in a text, since PATCH
 * refuses other types.
 */
const atStart = {
  featureCurrencyStatsEnabled: 'true',
  featureAssetPriceInWallet: 'true',
  featureAssetMarketData: 'true',
  featureAddressBook: 'true',
  featureAddressBookForFiat: 'true',
  featureWhitelisting: 'true',
  featureCard: 'true',
  featureCardReissue: 'true',
  featureCreditLine: 'true',
  featureDraftPortfolio: 'false',
  featureDepositFiatEnableAmountForm: 'false',
  featureEarn: 'true',
  featureEarnStaking: 'true',
  featureCreditLineRestrictionAccounts: '[]',
  featureCardAllowedAccounts: '[]',
  featureEarnStakingAllowedAccounts: '[]',
  projectConfig: '{"storeVersion":"1.0.0","storeUpdateVisible":false}',
}

/** Feature switches and settings, texts all of them; a key that isn't set leaves the app to its own default. */
export const remoteConfiguration: Family = {
  base: '/sandbox/remote-configuration',
  wrapped: false,
  start(world) {
    // A copy, so that worlds don't share one object with the defaults.
    world.remoteConfiguration = { ...atStart }
  },
  endpoints: {
    'GET ': open({}, ({ world }) => world.remoteConfiguration),
    'PATCH ': open({}, ({ world, input }) => {
      // Input that isn't a record counts as an empty change.
      const change = isRecord(input) ? input : {}
      // The fields are checked before anything is merged, so one bad value leaves the
      // configuration as it was.
      for (const [field, value] of Object.entries(change))
        if (typeof value !== 'string' && value !== null)
          throw new Refusal('field_validation_error', { field })
      return (world.remoteConfiguration = merge(world.remoteConfiguration, change, () => false))
    }),
  },
}
