/*
 * Builds the savings offers of a world as plain records, with amounts and rates as decimal text.
 * savingsTerms makes new objects on each call, so changing one result leaves the others alone.
 */
import type { FixedTariff, FlexTariff, Terms } from '../world/state.ts'

const flexible = (asset: string, apy: string, minimum: string): FlexTariff => ({
  id: `flex-${asset.toLowerCase()}`,
  currency: asset,
  apy,
  min_deposit: { asset, amount: minimum },
  min_withdrawal: { asset, amount: minimum },
})

/**
 * The id is lower-cased from asset and period, `fix-usdt-m12` for USDT and M12, so a second offer
 * with the same pair would share its id.
 */
export const fixedTariff = (
  asset: string,
  period: string,
  apr: string,
  minimum: string,
  limit = '0',
): FixedTariff => ({
  id: `fix-${asset}-${period}`.toLowerCase(),
  currency: asset,
  apr,
  period,
  min_deposit: { asset, amount: minimum },
  balance_limit: { asset, amount: limit },
})

export const savingsTerms = (): Terms['savings'] => ({
  flexible: [flexible('USDT', '5.2', '10'), flexible('BTC', '1.5', '0.00015'), flexible('EUR', '3', '10')],
  fixed: [
    fixedTariff('USDT', 'M12', '8.2', '10'),
    fixedTariff('USDT', 'M1', '5.5', '10', '1000'),
    { ...fixedTariff('USDT', 'M6', '7', '10'), old_apr: '6.5' },
    fixedTariff('USDT', 'M3', '6', '10'),
    fixedTariff('ETH', 'M6', '4', '0.1'),
  ],
})
