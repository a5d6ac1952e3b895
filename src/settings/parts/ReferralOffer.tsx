/*
 * Shows the referral headline with the reward in it and a description below, in one of two sizes.
 * While loading, the headline is transparent and hidden from screen readers, and a skeleton covers
 * exactly its area; the description is shown throughout.
 */
import { StyleSheet, View } from 'react-native'

import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { flexAlignCenter } from '@/ui/theme/tokens'

interface ReferralOfferProps {
  /**
   * May be null while the invitation loads; the headline is then laid out with placeholder text.
   */
  rewardLabel: string | null
  loading: boolean
  size?: 'small' | 'large'
}

/** Never shown: it takes the reward's room while the invitation loads. */
const AS_WIDE_AS_A_REWARD = '00 USDT'

/**
 * The large description is held to a width of 343, while undefined lets the small one use what its
 * parent gives.
 */
const sizes = {
  small: { headline: 14, text: 12, gap: 8, maxWidth: undefined },
  large: { headline: 24, text: 14, gap: 12, maxWidth: 343 },
}

export function ReferralOffer({ rewardLabel, loading, size = 'large' }: ReferralOfferProps) {
  const { headline, text, gap, maxWidth } = sizes[size]
  return (
    <UiRow column offset={gap} styleContainer={flexAlignCenter}>
      {/* Unseen, the headline still gives the skeleton its height, in any language. */}
      <View>
        <View aria-hidden={loading} style={loading && styles.unseen}>
          <UiText
            tx="settings-screen.referrals.refer-a-friend.offer.title"
            txOptions={{ reward: rewardLabel ?? AS_WIDE_AS_A_REWARD }}
            size={headline}
            font="medium"
            center
          />
        </View>
        <UiSkeleton loading={loading} height="auto" style={StyleSheet.absoluteFill} />
      </View>
      <UiText
        tx="settings-screen.referrals.refer-a-friend.offer.description"
        size={text}
        center
        style={{ maxWidth }}
      />
    </UiRow>
  )
}

/**
 * A transparent view keeps its place in the layout, which the skeleton laid over it needs for its
 * size.
 */
const styles = StyleSheet.create({ unseen: { opacity: 0 } })
