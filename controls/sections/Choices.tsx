import { useState } from 'react'

import { UiCheckbox } from '@/ui/controls/UiCheckbox'
import { UiPillTabs } from '@/ui/controls/UiPillTabs'
import { UiRadioButtons } from '@/ui/controls/UiRadioButtons'
import { UiRadioIcon } from '@/ui/controls/UiRadioIcon'
import { UiSegmentedControl } from '@/ui/controls/UiSegmentedControl'
import { UiSwitch } from '@/ui/controls/UiSwitch'

import { Samples, Section } from '../Section'

const months = [1, 3, 6, 12].map((value) => ({ value, label: `${value} months` }))

export function Choices() {
  const [on, setOn] = useState(true)
  const [checked, setChecked] = useState(true)
  const [tab, setTab] = useState(0)

  return (
    <Section title="Choices">
      <Samples>
        <UiSwitch value={on} onValueChange={setOn} haptic />
        <UiSwitch value={false} />
        <UiSwitch value disabled />
        <UiCheckbox value={checked} onPress={setChecked} />
        <UiCheckbox />
        <UiCheckbox value disabled />
        <UiRadioIcon isSelected />
        <UiRadioIcon />
      </Samples>
      <UiRadioButtons options={months} defaultValue={3} />
      <UiRadioButtons options={months} defaultValue={3} disabled />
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
