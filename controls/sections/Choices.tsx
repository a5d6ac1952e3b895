import { useState } from 'react'

import { TabSection } from '@/ui/controls/TabSection'
import { UiCheckbox } from '@/ui/controls/UiCheckbox'
import { UiPillTabs } from '@/ui/controls/UiPillTabs'
import { UiRadioButtons } from '@/ui/controls/UiRadioButtons'
import { UiRadioIcon } from '@/ui/controls/UiRadioIcon'
import { UiSegmentedControl } from '@/ui/controls/UiSegmentedControl'
import { UiSwitch } from '@/ui/controls/UiSwitch'
import { Icon } from '@/ui/icons/Icon'
import { useTheme } from '@/ui/theme/useTheme'

import { Samples, Section } from '../Section'

const periods = [1, 3, 6, 12].map((months) => ({ value: months, label: `${months} months` }))
const manyPeriods = Array.from({ length: 12 }, (_, index) => ({ value: index, label: `${index + 1} months` }))
const ignore = () => undefined

const Shield = ({ color }: { color?: string }) => <Icon name="shield-check" size={16} color={color} />
const items = [
  {
    logo: Shield,
    title: 'Secure',
    description: 'Your money stays where you put it, and only you can move it.',
  },
  { logo: Shield, title: 'Simple', description: 'One app.' },
]

export function Choices() {
  const { colors } = useTheme()
  const [tab, setTab] = useState(0)

  return (
    <Section title="Choices">
      <Samples>
        <UiSwitch value testID="switch" />
        <UiSwitch />
        <UiSwitch value disabled />
        <UiCheckbox value onPress={ignore} testID="checkbox" />
        <UiCheckbox onPress={ignore} />
        <UiCheckbox value disabled />
        <UiRadioIcon isSelected />
        <UiRadioIcon />
      </Samples>
      <UiRadioButtons options={periods} defaultValue={3} buttonsContainerStyles={{ flexGrow: 1 }} />
      <UiRadioButtons options={manyPeriods} fadeColor={colors.authBackground} testID="periods" />
      <UiRadioButtons options={periods} multiline buttonsGray />
      <UiPillTabs items={['Fixed', 'Flexible']} selectedIndex={tab} onChange={setTab} />
      <UiSegmentedControl
        withBorder
        items={['Card', 'Wallet', 'Exchange']}
        selectedIndex={tab}
        onChange={setTab}
      />
      <TabSection
        borderColor={colors.divider}
        iconColor={colors.infoLabelText}
        tabs={[
          { label: 'Card', items },
          { label: 'Wallet', items: items.slice(1) },
        ]}
      />
    </Section>
  )
}
