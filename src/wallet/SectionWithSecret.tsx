import type { ReactNode } from 'react'

import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { HiddenAmount } from '@/ui/display/HiddenAmount'
import type { UiTextProps } from '@/ui/text/UiText'

interface SectionWithSecretProps extends Pick<UiTextProps, 'color' | 'size' | 'font' | 'lineHeight'> {
  isSecret: boolean
  children: ReactNode
}

/** An amount, or stars in its place. No recording of a session shows either. */
export function SectionWithSecret({ isSecret, children, ...textProps }: SectionWithSecretProps) {
  return <AmpBlockView>{isSecret ? <HiddenAmount {...textProps} /> : children}</AmpBlockView>
}
