/*
 * Fills the place of the staking assets with a picture, a title and a short text when there are
 * none to offer.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { shouldUseJapaneseNarrowLayout } from '@/ui/layout/narrowLayout'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import Network from '@assets/illustrations/staking-network.svg'

/** While no asset can be staked. */
export function EarnStakingZeroState() {
  const { locale } = useLocale()
  const { width } = useWindowDimensions()
  // Only the title gives way in the narrow layout, from 20 to 18; the description keeps its size.
  // The width comes from a hook, so resizing the window chooses again.
  const size = shouldUseJapaneseNarrowLayout(locale, width) ? 18 : 20
  return (
    <View style={styles.block}>
      <Network width={166} height={102} aria-hidden />
      <UiRow column offset={12}>
        <UiText tx="earn.staking.zero-state.title" size={size} font="medium" center />
        <UiText tx="earn.staking.zero-state.description" color="textGray" center />
      </UiRow>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 24, paddingTop: 40, paddingHorizontal: 24 },
})
