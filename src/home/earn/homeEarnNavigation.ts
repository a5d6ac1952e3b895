/*
 * Maps the presses in the home screen's earn section to the app's navigation, choosing the target
 * by the kind of deposit or offer.
 */
import {
  navigateToEarn,
  navigateToEarnDeposit,
  navigateToEarnDetails,
  navigateToEarnFixed,
  navigateToEarnFixedDetails,
  navigateToEarnStakingDetails,
} from '@/shell/navigation'

import type { HomeEarnDeposit } from './homeEarnDeposits'
import type { HomeEarnOffer } from './homeEarnOffers'

export const openHomeEarnOverview = () => navigateToEarn()
export const openHomeEarnOffers = () => navigateToEarnFixed()

export function openHomeEarnDeposit({ kind, targetId }: HomeEarnDeposit): void {
  if (kind === 'flexible') navigateToEarnDetails(targetId)
  else if (kind === 'fixed') navigateToEarnFixedDetails(targetId)
  else navigateToEarnStakingDetails(targetId)
}

/**
 * An offer with both savings types opens on the fixed one: tariff '7' at 8.2 leads to the deposit
 * screen with '7', 'fixed' and '8.2'. Staking runs the caller's flow instead of navigating here.
 */
export function openHomeEarnOffer(
  { kind, flexTariffId, savingsTypes, rate }: HomeEarnOffer,
  startStaking: () => void,
): void {
  if (kind === 'staking') startStaking()
  // The deposit screen finds the fixed tariffs of an asset through its flexible one.
  else if (flexTariffId === null) navigateToEarnFixed()
  else navigateToEarnDeposit(flexTariffId, savingsTypes.includes('fixed') ? 'fixed' : 'flexible', rate)
}
