import { UiText } from '@/ui/text/UiText'

import { Section } from '../Section'

export function Texts() {
  return (
    <Section title="Type">
      {[32, 24, 20, 16, 14, 12, 10].map((size) => (
        <UiText
          key={size}
          size={size}
          font={size > 16 ? 'medium' : 'regular'}
          tx="card.zero-state-screen.title"
        />
      ))}
      <UiText center color="textGray" tx="activate-account-screen.description" />
    </Section>
  )
}
