/*
 * Shows switches, checkboxes, radio buttons and tabs in their states. The first switch and the
 * first checkbox are bound to state here; the other switches, checkboxes and radio icons are fixed
 * samples without a handler. The groups of radio buttons get at most a default value, so this
 * component does not learn what is chosen in them.
 */
import { useState } from 'react'

import { UiCheckbox } from '@/ui/choices/UiCheckbox'
import { UiPillTabs } from '@/ui/choices/UiPillTabs'
import { UiRadioButtons } from '@/ui/choices/UiRadioButtons'
import { UiRadioIcon } from '@/ui/choices/UiRadioIcon'
import { UiSegmentedControl } from '@/ui/choices/UiSegmentedControl'
import { UiSwitch } from '@/ui/choices/UiSwitch'
import { useTheme } from '@/ui/theme/useTheme'

import { Samples, Section } from '../Section'

/**
 * The number is the value and the label is made from it: 3 becomes "3 months". `defaultValue={3}`
 * therefore names the value and not the position in the list.
 */
const months = [1, 3, 6, 12].map((value) => ({ value, label: `${value} months` }))

export function Choices() {
  const { colors } = useTheme()
  const [on, setOn] = useState(true)
  const [checked, setChecked] = useState(true)
  // One index is shared by the pill tabs and the segmented control, so a choice in one moves the
  // other: index 1 is Flexible in the first and Wallet in the second.
  const [tab, setTab] = useState(0)

  return (
    <Section title="Choices">
      <Samples>
        <UiSwitch aria-label="On" value={on} onValueChange={setOn} haptic />
        <UiSwitch aria-label="Off" />
        <UiSwitch aria-label="Disabled" value disabled />
        <UiCheckbox aria-label="Ticked" value={checked} onPress={setChecked} />
        <UiCheckbox aria-label="Not ticked" />
        <UiCheckbox aria-label="Disabled" value disabled />
        <UiRadioIcon aria-label="Selected" isSelected />
        <UiRadioIcon aria-label="Not selected" />
      </Samples>
      <UiRadioButtons options={months} defaultValue={3} />
      <UiRadioButtons options={months} defaultValue={3} disabled />
      <UiRadioButtons
        options={[...months, { value: 24, label: '24 months' }]}
        defaultValue={1}
        buttonsGray
        fadeColor={colors.authBackground}
      />
      <UiRadioButtons
        options={[
          { value: 'daily', label: 'Interest every day' },
          { value: 'end', label: 'Interest at the end of the term' },
        ]}
        multiline
      />
      <UiPillTabs items={['Fixed', 'Flexible']} selectedIndex={tab} onChange={setTab} />
      <UiSegmentedControl
        items={['Card', 'Wallet', 'Exchange']}
        selectedIndex={tab}
        onChange={setTab}
        withBorder
      />
    </Section>
  )
}
