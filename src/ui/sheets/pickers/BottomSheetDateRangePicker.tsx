/*
 * Holds a draft of two days and gives it to `onApply` only on a press of the apply button. Each
 * field's choice is limited by the other day as well as by the outer bounds, and the draft as a
 * whole is checked again on each render. That check drives both the disabled state of the button
 * and the error text.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiButton } from '@/ui/controls/UiButton'
import { isDateRangeWithinBounds } from '@/ui/format/isoDate'
import { EqualShares } from '@/ui/layout/EqualShares'
import { UiText } from '@/ui/text/UiText'

import { BottomSheetInner } from '../BottomSheetInner'
import { DateRangeField } from './DateRangeField'
import { earliestDay, latestDay } from './dayBounds'

/** Two calendar days, "2024-03-05". */
export interface DateRange {
  /**
   * Either day may be an empty string while it has not been chosen; such a range cannot be
   * applied.
   */
  from: string
  to: string
}

export interface BottomSheetDateRangePickerProps {
  title: string
  helper?: string
  /** `invalid` is what a range that cannot be applied says. */
  labels: { from: string; to: string; apply: string; back?: string; invalid?: string }
  /**
   * Read only when the picker mounts: a later change of this prop does not reach the draft.
   */
  initialValue: DateRange
  minimumDate?: string
  maximumDate?: string
  onApply: (range: DateRange) => void
  /**
   * The back button needs both this and `labels.back`; with one of them missing it is not drawn.
   */
  onBack?: () => void
  /**
   * Each ID falls back on its own to a default such as `date-range-from`.
   */
  testIDs?: { from?: string; to?: string; back?: string; apply?: string }
}

/** Two days that bound each other, handed back only when they make a range within the bounds. */
export function BottomSheetDateRangePicker({
  title,
  helper,
  labels,
  initialValue,
  minimumDate,
  maximumDate,
  onApply,
  onBack,
  testIDs,
}: BottomSheetDateRangePickerProps) {
  const [from, setFrom] = useState(initialValue.from)
  const [to, setTo] = useState(initialValue.to)
  // Still needed although the fields limit each other, because the initial value may already break
  // the rules. From 2024-06-30 to 2024-01-01 starts out invalid: the first field then accepts days
  // up to 2024-01-01, the second days from 2024-06-30, and correcting either one makes the range
  // valid. The error text also waits until both days are set, so a half-filled range only disables
  // the button.
  const valid = isDateRangeWithinBounds({ from, to }, minimumDate, maximumDate)

  return (
    <BottomSheetInner title={title}>
      <View style={styles.parts}>
        {helper ? <UiText center>{helper}</UiText> : null}
        <DateRangeField
          label={labels.from}
          value={from}
          minimumDate={minimumDate}
          maximumDate={earliestDay(to, maximumDate)}
          onChange={setFrom}
          testID={testIDs?.from ?? 'date-range-from'}
        />
        <DateRangeField
          label={labels.to}
          value={to}
          minimumDate={latestDay(from, minimumDate)}
          maximumDate={maximumDate}
          onChange={setTo}
          testID={testIDs?.to ?? 'date-range-to'}
        />
        {from && to && !valid && labels.invalid ? (
          <UiText size={12} color="textError" center aria-live="polite">
            {labels.invalid}
          </UiText>
        ) : null}
        <EqualShares gap={16}>
          {onBack && labels.back ? (
            <UiButton type="secondary" fullWidth onPress={onBack} testID={testIDs?.back ?? 'date-range-back'}>
              {labels.back}
            </UiButton>
          ) : null}
          <UiButton
            fullWidth
            disabled={!valid}
            onPress={() => onApply({ from, to })}
            testID={testIDs?.apply ?? 'date-range-apply'}
          >
            {labels.apply}
          </UiButton>
        </EqualShares>
      </View>
    </BottomSheetInner>
  )
}

const styles = StyleSheet.create({ parts: { gap: 16 } })
