/*
 * Holds the place of the total's card while nothing is known yet, with blocks of about the same
 * height.
 */
import { StyleSheet, View } from 'react-native'

import { UiSkeleton } from '@/ui/display/UiSkeleton'

/**
 * The lower block is as high as three rows: 3 * (44 + 2 * 16) = 228.
 */
export function TotalBalanceSkeleton() {
  return (
    <View testID="home-total-skeleton">
      <View style={styles.head}>
        <UiSkeleton loading width={120} height={14} />
        <UiSkeleton loading width={220} height={36} borderRadius={8} />
      </View>
      <UiSkeleton loading height={228} borderRadius={16} />
    </View>
  )
}

/**
 * With its two blocks the head takes 18 + 14 + 12 + 36 + 26 = 106, as the card's does with 16 + 18
 * + 8 + 40 + 24, so little moves when the amounts arrive.
 */
const styles = StyleSheet.create({
  head: { gap: 12, paddingTop: 18, paddingBottom: 26, paddingHorizontal: 8 },
})
