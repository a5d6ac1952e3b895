/*
 * Draws the referral illustration at full width, hidden from screen readers; the ratio sets its
 * height, 139 at a width of 359.
 */
import { View, StyleSheet } from 'react-native'

import Picture from '@assets/illustrations/referral-two-rewards.svg'

export function ReferralHero() {
  return (
    <View aria-hidden style={styles.frame}>
      <Picture width="100%" height="100%" />
    </View>
  )
}

const styles = StyleSheet.create({ frame: { width: '100%', aspectRatio: 359 / 139 } })
