/*
 * Lays out the quick exchange section of home: a linked title, a row for each pair, a caption and
 * a button. One isLoading flag governs all of it, so the skeletons give way together. The pairs
 * exist even while their prices load, which lets the rows stand as skeletons in their final
 * number. A row opens the exchange with its own pair, the title and the button without one.
 */
import { StyleSheet, View } from 'react-native'

import { navigateToExchange } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { UiText } from '@/ui/text/UiText'

import { QuickExchangeRow } from './QuickExchangeRow'
import { useQuickExchangePairs } from './useQuickExchangePairs'
import { SectionCard, SectionRows } from '../parts/SectionCard'
import { SectionLink } from '../parts/SectionHeading'

/**
 * Drops whatever a press handler is given, since navigateToExchange takes currency codes as its
 * arguments.
 */
const openExchange = () => navigateToExchange()

export function SectionQuickExchange() {
  const { pairs, isLoading } = useQuickExchangePairs()
  // Each quote asset occurs once among the pairs, so `to` is enough as a key, and a row stays
  // mounted when its `from` changes.
  return (
    <SectionCard testID="home-exchange">
      <UiSkeleton loading={isLoading} width={120} height={18}>
        <SectionLink title="home-screen.exchange.title" onPress={openExchange} />
      </UiSkeleton>
      <SectionRows>
        {pairs.map((pair) => (
          <QuickExchangeRow
            key={pair.to}
            pair={pair}
            loading={isLoading}
            onPress={() => navigateToExchange(pair.from, pair.to)}
          />
        ))}
      </SectionRows>
      <View style={styles.caption}>
        <UiSkeleton loading={isLoading} width="70%" height={14}>
          <UiText tx="home-screen.exchange.description" color="textGray" center />
        </UiSkeleton>
      </View>
      <UiSkeleton loading={isLoading} height={44} borderRadius={22}>
        <UiButton type="secondary" fullWidth haptic onPress={openExchange}>
          home-screen.exchange.button
        </UiButton>
      </UiSkeleton>
    </SectionCard>
  )
}

const styles = StyleSheet.create({
  // Room for two lines, so that the text moves nothing when it takes the place of its skeleton.
  caption: {
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 24,
    marginBottom: 24,
  },
})
