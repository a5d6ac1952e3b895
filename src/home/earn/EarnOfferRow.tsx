/*
 * Draws one earn offer: the asset with its products, the best rate, and a button that leads to
 * saving or staking. The staking flow is prepared here and handed to the navigation, which runs it
 * for a staking offer and opens a screen for the others.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { getAssetTicker } from '@/core/text/assetTicker'
import { useStakingData } from '@/earn/data/staking/useStakingData'
import { useEarnStakingStakeFlow } from '@/earn/staking-flows/useStakingFlow'
import { useLocale } from '@/i18n/useLocale'
import { navigateToEarnStakingDetails } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { formatPercent } from '@/ui/format/formatAmount'
import { UiText } from '@/ui/text/UiText'
import { widthInEms } from '@/ui/text/widthInEms'

import { openHomeEarnOffer } from './homeEarnNavigation'
import type { HomeEarnOffer } from './homeEarnOffers'
import { sectionRow } from '../parts/SectionCard'

/**
 * Used for the text as well as for measuring its longest word, so that the two agree.
 */
const PRODUCT_SIZE = 12

export function EarnOfferRow({ offer }: { offer: HomeEarnOffer }) {
  const { t } = useLocale()
  const { fontScale } = useWindowDimensions()
  const { currency: asset, kind, rate, savingsTypes } = offer
  const { getAssetInfo, getPosition, fetchPositions } = useStakingData()
  // Hooks cannot be called conditionally, so a savings row prepares this flow too, though its
  // button does not start it.
  const startStaking = useEarnStakingStakeFlow({
    asset,
    assetInfo: getAssetInfo(asset),
    position: getPosition(asset),
    // The details open after the position has been fetched again.
    onSuccess: () => void fetchPositions({ asset }).then(() => navigateToEarnStakingDetails(asset)),
  })
  // A staking offer has no savings types, so its kind names the product. 'Flexible/Fixed' is split
  // after the slash into 'Flexible/' and 'Fixed'; the wider of them, times 12 and the font scale,
  // is the least width of the column. The zero-width space put after the slash below lets the line
  // break there.
  const products = (kind === 'staking' ? [kind] : savingsTypes)
    .map((product) => t(`earn.tabs.${product}`))
    .join('/')
  // The rate gives way before a word would break.
  const longestWord = Math.max(...products.split(/(?<=\/)| /).map(widthInEms)) * PRODUCT_SIZE * fontScale

  return (
    <View style={sectionRow} testID={`home-offer-${kind}-${asset}`}>
      <CurrencyIcon name={asset} />
      <View style={styles.texts}>
        <View style={[styles.what, { minWidth: longestWord }]}>
          <UiText font="medium" uppercase numberOfLines={1}>
            {getAssetTicker(asset)}
          </UiText>
          <UiText size={PRODUCT_SIZE} color="textGray">
            {products.replace('/', '/\u200b')}
          </UiText>
        </View>
        <View style={styles.rate}>
          <UiText font="medium" right>
            {kind === 'staking' ? formatPercent(rate) : t('earn.choose-asset.apy-label', { apy: rate })}
          </UiText>
          <UiText tx="earn.choose-asset.apy-term" size={12} color="textGray" right />
        </View>
      </View>
      <UiButton
        type="secondary"
        size="small"
        haptic
        aria-label={`${t('home-screen.earn.button')}: ${getAssetTicker(asset)} ${products}`}
        onPress={() => openHomeEarnOffer(offer, startStaking)}
        style={styles.button}
      >
        home-screen.earn.button
      </UiButton>
    </View>
  )
}

const styles = StyleSheet.create({
  texts: { flex: 1, flexDirection: 'row', gap: 8 },
  what: { flex: 1, gap: 4 },
  rate: { flexShrink: 1, gap: 4 },
  button: { paddingHorizontal: 10 },
})
