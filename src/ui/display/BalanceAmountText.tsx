import { use } from 'react'

import { useAppSelector } from '@/core/state'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiText, type UiTextProps } from '@/ui/text/UiText'
import { InsideText } from '@/ui/text/UiText'
import { flexShrink1 } from '@/ui/theme/tokens'

import { HiddenAmount } from './HiddenAmount'

/** An amount that the eye button hides, and that no recording of a session shows. */
export function BalanceAmountText(props: UiTextProps) {
  const hidden = useAppSelector((state) => state.applicationStore.hiddenBalances)
  const amount = hidden ? <HiddenAmount {...props} /> : <UiText {...props} />
  // Within a sentence there is no room for a view: whoever writes the sentence masks it whole.
  return use(InsideText) ? amount : <AmpBlockView style={flexShrink1}>{amount}</AmpBlockView>
}
