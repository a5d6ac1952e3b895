import type { TextStyle } from 'react-native'

import { UiText, type UiTextProps } from '@/ui/text/UiText'

/** Says nothing of the amount, not even its length. */
const MASK = '************'

/** Stands in the place of an amount that the user hides. */
export function HiddenAmount(props: UiTextProps) {
  // Stars stand high in their line, and far apart where all figures are equally wide.
  const lowered: TextStyle = {
    letterSpacing: 0,
    fontVariant: [],
    transform: [{ translateY: (props.size ?? 14) * 0.16 }],
  }
  return (
    <UiText {...props} tx={undefined} style={[props.style, lowered]}>
      {MASK}
    </UiText>
  )
}
