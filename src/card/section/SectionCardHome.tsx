/*
 * Puts the wallet card section on the home tab with a fixed background and a full offer block,
 * which the shared section shows in place of its summary while no card is found. Access, fetching
 * and the skeleton are handled by that shared section; the offer's look and its press action live
 * here.
 */
import { StyleSheet, View } from 'react-native'

import { UiButton } from '@/ui/controls/UiButton'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'
import Teaser from '@assets/illustrations/card-teaser.svg'

import { WalletCardSection, type WalletCardSectionProps } from './WalletCardSection'
import { useApplyForCard } from '../parts/useApplyForCard'

/** The section of the home tab: its offer of a card is the larger one. */
export function SectionCardHome(props: Omit<WalletCardSectionProps, 'background' | 'empty'>) {
  // Both fixed props stand after the spread, so they win over anything of the same name in
  // `props`.
  return <WalletCardSection {...props} background="background" empty={<WalletCardEmpty />} />
}

function WalletCardEmpty() {
  const { colors } = useTheme()
  // One handler serves the whole block and the button inside it, so both presses do the same.
  const apply = useApplyForCard()

  return (
    <UiTouchable role="link" onPress={apply} style={[styles.block, { backgroundColor: colors.background }]}>
      <View style={styles.heading}>
        <UiText tx="card.wallet-section.zero.title" color="textGray" uppercase style={flex1} />
        <Icon name="arrow-right" size={16} color="text" />
      </View>
      <View style={styles.picture}>
        <Teaser width="100%" height="100%" aria-hidden />
      </View>
      <View style={styles.offer}>
        <UiText tx="card.wallet-section.zero.description" size={12} center />
        <UiButton fullWidth onPress={apply}>
          card.wallet-section.zero.button
        </UiButton>
      </View>
    </UiTouchable>
  )
}

/**
 * The picture gets its height from its width, 190 at a width of 359. The drawing's `100%` sizes
 * need that definite box.
 */
const styles = StyleSheet.create({
  block: { gap: 24, paddingVertical: 16, borderRadius: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  picture: { aspectRatio: 359 / 190 },
  offer: { gap: 12, paddingHorizontal: 16 },
})
