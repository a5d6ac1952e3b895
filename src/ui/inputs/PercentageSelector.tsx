/*
 * Draws a row of equal-width buttons, one for each percentage, and passes the pressed number to
 * the caller. It keeps no state and marks no choice as selected.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiButton } from '@/ui/controls/UiButton'
import { formatAmount } from '@/ui/format/formatAmount'
import { EqualShares } from '@/ui/layout/EqualShares'

export interface PercentageSelectorProps {
  /**
   * Shown in the given order. Values must differ, since each is the React key and the end of its
   * button's test id: `testID` "pay" and 25 give "pay-25".
   */
  percentageButtons?: readonly number[]
  onPress?: (percentage: number) => void
  disabled?: boolean
  testID?: string
}

/**
 * Outside the component, so that a parent which omits the prop gets the same array on each render.
 */
const defaultPercentages = [10, 25, 50, 100]

/** Shortcuts under an amount field. The form turns the percentage into an amount. */
export const PercentageSelector = memo(function PercentageSelector({
  percentageButtons = defaultPercentages,
  onPress,
  disabled = false,
  testID,
}: PercentageSelectorProps) {
  return (
    <View testID={testID}>
      <EqualShares>
        {percentageButtons.map((percentage) => (
          <UiButton
            key={percentage}
            size="small"
            type="secondary"
            fullWidth
            disabled={disabled}
            onPress={() => onPress?.(percentage)}
            testID={testID && `${testID}-${percentage}`}
            style={styles.button}
          >
            {`${formatAmount(percentage)}%`}
          </UiButton>
        ))}
      </EqualShares>
    </View>
  )
})

// Four of them share a small phone's width, also in large type.
const styles = StyleSheet.create({ button: { paddingHorizontal: 4 } })
