import type { MessageKey } from '@/i18n/messageKey'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { tabularFigures } from '@/ui/theme/tokens'

import { MaskedText } from './MaskedText'

/** The one amount that a page is about. */
export function Headline({ label, children }: { label: MessageKey; children: string }) {
  return (
    <UiRow column offset={4}>
      <UiText tx={label} size={12} color="textGray" uppercase center />
      <MaskedText
        size={32}
        center
        adjustsFontSizeToFit
        numberOfLines={1}
        minimumFontScale={0.6}
        style={tabularFigures}
      >
        {children}
      </MaskedText>
    </UiRow>
  )
}
