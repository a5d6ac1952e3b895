import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { LabelGroup } from '@/ui/controls/LabelGroup'
import { UiButton } from '@/ui/controls/UiButton'
import { formatAmount } from '@/ui/format/formatAmount'
import { UiRow } from '@/ui/layout/UiRow'
import { flex1 } from '@/ui/theme/tokens'

export interface PercentageSelectorProps {
  percentageButtons?: readonly number[]
  onPress?: (percentage: number) => void
  disabled?: boolean
  testID?: string
}

const defaultPercentages = [10, 25, 50, 100]

/** Shortcuts under an amount field. The form turns the percentage into an amount. */
export const PercentageSelector = memo(function PercentageSelector({
  percentageButtons = defaultPercentages,
  onPress,
  disabled = false,
  testID,
}: PercentageSelectorProps) {
  return (
    <LabelGroup>
      <UiRow offset={8} testID={testID}>
        {percentageButtons.map((percentage) => (
          <View key={percentage} style={flex1}>
            <UiButton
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
          </View>
        ))}
      </UiRow>
    </LabelGroup>
  )
})

// Four of them share a small phone's width, also in large type.
const styles = StyleSheet.create({ button: { paddingHorizontal: 4 } })
