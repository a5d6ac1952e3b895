import type { ReactNode } from 'react'

import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { HiddenAmount } from '@/ui/display/HiddenAmount'
import type { UiTextProps } from '@/ui/text/UiText'
import { flexShrink1 } from '@/ui/theme/tokens'

interface SectionWithSecretProps extends Pick<UiTextProps, 'color' | 'size' | 'font' | 'lineHeight'> {
  isSecret: boolean
  children: ReactNode
}

/** An amount, or stars in its place. No recording of a session shows either. */
export function SectionWithSecret({ isSecret, children, ...textProps }: SectionWithSecretProps) {
  // An amount that is wider than its place takes a second line: it is never cut.
  return (
    <AmpBlockView style={flexShrink1}>{isSecret ? <HiddenAmount {...textProps} /> : children}</AmpBlockView>
  )
}
