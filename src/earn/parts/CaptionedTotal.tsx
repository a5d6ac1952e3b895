/*
 * Stacks a caption row over a centred amount. The amount's size is worked out from its text, the
 * width left for it and the system's font scale, and again whenever the window changes.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import type { MessageKey } from '@/i18n/i18n'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { ToggleBalanceVisibility } from '@/ui/display/ToggleBalanceVisibility'
import { totalTextSize } from '@/ui/text/totalTextSize'
import { UiText } from '@/ui/text/UiText'
import { tabularFigures } from '@/ui/theme/tokens'

/**
 * The margin reckoned on each side of the amount: a window 390 wide leaves 390 - 2 * 16 = 358. It
 * isn't applied here, so the surrounding page has to provide it.
 */
const SIDE = 16

/** The one large amount of a page, under its caption and the eye that hides it. */
export function CaptionedTotal({ caption, total }: { caption: MessageKey; total: string }) {
  const { width, fontScale } = useWindowDimensions()
  return (
    <>
      <View style={styles.caption}>
        <UiText tx={caption} size={12} color="textGray" uppercase />
        <ToggleBalanceVisibility />
      </View>
      <View style={styles.total}>
        <BalanceAmountText
          size={totalTextSize(total, width - 2 * SIDE, fontScale)}
          font="medium"
          center
          style={tabularFigures}
        >
          {total}
        </BalanceAmountText>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  caption: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 18 },
  total: { minHeight: 40, justifyContent: 'center' },
})
