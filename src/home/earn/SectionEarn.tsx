/*
 * Decides what the home screen says about earning. Nothing shows until the positions are known;
 * then come the positions held or, without any, the offers. Both hooks run in either case, so the
 * offers load while the positions are still awaited.
 */
import { StyleSheet } from 'react-native'

import { useAssetRecords } from '@/earn/data/useAssetRecords'
import { UiButton } from '@/ui/controls/UiButton'

import { EarnDepositRow } from './EarnDepositRow'
import { EarnOfferRow } from './EarnOfferRow'
import { openHomeEarnOffers, openHomeEarnOverview } from './homeEarnNavigation'
import { useEarnOffers } from './useEarnOffers'
import { useHomeEarnDeposits } from './useHomeEarnDeposits'
import { SectionCard, SectionRows } from '../parts/SectionCard'
import { SectionLink } from '../parts/SectionHeading'

/** The user's largest earn positions, or the offers for who has none. */
export function SectionEarn() {
  const { deposits, showViewAll, hasActiveDeposits, isLoading } = useHomeEarnDeposits()
  const { earnOffers, isLoading: offersLoading } = useEarnOffers()
  // Stands ahead of the early returns, since hooks have to run in the same order on each render.
  useAssetRecords((hasActiveDeposits ? deposits : earnOffers).map(({ currency }) => currency))

  if (isLoading) return null
  if (hasActiveDeposits) {
    // Without the button the card ends in a row and gives up its bottom padding.
    return (
      <SectionCard testID="home-earn-deposits" style={!showViewAll && styles.endsInRow}>
        <SectionLink title="home-screen.earn.title" onPress={openHomeEarnOverview} />
        <SectionRows>
          {deposits.map((deposit) => (
            <EarnDepositRow key={deposit.key} deposit={deposit} />
          ))}
        </SectionRows>
        {showViewAll && (
          <UiButton type="secondary" fullWidth haptic onPress={openHomeEarnOverview}>
            home-screen.earn.view-all
          </UiButton>
        )}
      </SectionCard>
    )
  }

  // While offers load, the card stands with its title alone. It goes away if the loading ends with
  // none.
  if (!offersLoading && earnOffers.length === 0) return null
  return (
    <SectionCard testID="home-earn-offers" style={styles.endsInRow}>
      <SectionLink title="home-screen.earn.title" onPress={openHomeEarnOffers} />
      <SectionRows>
        {earnOffers.map((offer) => (
          <EarnOfferRow key={`${offer.kind}:${offer.currency}`} offer={offer} />
        ))}
      </SectionRows>
    </SectionCard>
  )
}

const styles = StyleSheet.create({ endsInRow: { paddingBottom: 0 } })
