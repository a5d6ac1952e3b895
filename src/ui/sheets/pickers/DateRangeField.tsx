import { StyleSheet } from 'react-native'

import { pickDate } from '@/device/pickDate'
import { useLocale } from '@/i18n/useLocale'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { formatMonthDayYear } from '@/ui/format/formatDate'
import { formatIsoDate, getDatePickerClockAdapter, isIsoDateString } from '@/ui/format/isoDate'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

export interface DateRangeFieldProps {
  /** A calendar day, "2024-03-05". */
  value: string
  onChange: (day: string) => void
  label: string
  minimumDate?: string
  maximumDate?: string
  disabled?: boolean
  testID?: string
}

// The phone's picker counts in days of universal time, so that no time zone moves the chosen one.
const { parseValue, parseBound, formatValue } = getDatePickerClockAdapter(true)

/** A day, chosen with the phone's own date picker. */
export function DateRangeField({
  value,
  onChange,
  label,
  minimumDate,
  maximumDate,
  disabled = false,
  testID,
}: DateRangeFieldProps) {
  const { locale } = useLocale()
  const { colors } = useTheme()

  const pick = async () => {
    const day = await pickDate({
      value: parseValue(value) ?? parseValue(formatIsoDate(new Date())) ?? new Date(),
      minimum: parseBound(minimumDate) ?? undefined,
      maximum: parseBound(maximumDate) ?? undefined,
      color: colors.text,
    })
    if (day) onChange(formatValue(day))
  }

  return (
    <UiTouchable
      role="button"
      aria-label={label}
      aria-valuetext={shownDay(value, locale)}
      disabled={disabled}
      onPress={pick}
      testID={testID}
      style={[styles.field, { backgroundColor: colors.card }, disabled && styles.disabled]}
    >
      <UiText color="textGray">{label}</UiText>
      <UiText>{shownDay(value, locale)}</UiText>
    </UiTouchable>
  )
}

function shownDay(value: string, locale: string): string {
  return isIsoDateString(value) ? formatMonthDayYear(value, locale) : value
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 56,
    paddingHorizontal: 16,
    borderRadius: 8,
  },
  disabled: { opacity: 0.5 },
})
