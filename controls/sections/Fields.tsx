/*
 * Shows a selector and a date field, both bound to state here, and two read-only fields with the
 * same address, one of them with `manyRow`.
 */
import { useState } from 'react'

import { UiInfoField } from '@/ui/display/UiInfoField'
import { DateRangeField } from '@/ui/sheets/pickers/DateRangeField'
import { UiSelector } from '@/ui/sheets/pickers/UiSelector'

import { Section } from '../Section'

export function Fields() {
  // Holds the `value` of an option, not its label; it has to match one of the options below.
  const [period, setPeriod] = useState('all')
  // A string in the form year-month-day, like `maximumDate`.
  const [day, setDay] = useState('2026-09-05')

  return (
    <Section title="Fields that open a sheet or are read">
      <UiSelector
        label="Period"
        title="Period"
        value={period}
        onChange={setPeriod}
        options={[
          { value: 'all', label: 'All Time', testID: 'period-all' },
          { value: 'year', label: 'This Year', testID: 'period-year' },
        ]}
      />
      <DateRangeField label="From" value={day} onChange={setDay} maximumDate="2026-12-31" />
      <UiInfoField label="Address" value="bc1q4ee4411bd36a479bb8d2b1a51614896e61f12f" copyable />
      <UiInfoField label="Address" value="bc1q4ee4411bd36a479bb8d2b1a51614896e61f12f" manyRow copyable />
    </Section>
  )
}
