import { UiText, type UiTextProps } from '@/ui/text/UiText'

/** Says nothing of the amount, not even its length. */
const MASK = '************'

/** Stands in the place of an amount that the user hides. */
export function HiddenAmount(props: UiTextProps) {
  // Stars stand high in their line.
  const lowered = { letterSpacing: 0, transform: [{ translateY: (props.size ?? 14) * 0.16 }] }
  return (
    <UiText {...props} tx={undefined} style={[props.style, lowered]}>
      {MASK}
    </UiText>
  )
}
