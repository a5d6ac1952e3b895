import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiText, type UiTextProps } from '@/ui/text/UiText'
import { flexShrink1 } from '@/ui/theme/tokens'

/** An amount, which session replays must not show. It is medium unless told otherwise. */
export function MaskedText(props: UiTextProps) {
  return (
    <AmpBlockView style={flexShrink1}>
      <UiText font="medium" right={!props.center} {...props} />
    </AmpBlockView>
  )
}
