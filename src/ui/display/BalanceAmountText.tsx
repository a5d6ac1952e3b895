import { useAppSelector } from '@/core/state'
import { UiText, type UiTextProps } from '@/ui/text/UiText'

/** Says nothing of the amount, not even its length. */
const MASK = '************'

/** An amount that the eye button hides */
export function BalanceAmountText(props: UiTextProps) {
  const hidden = useAppSelector((state) => state.applicationStore.hiddenBalances)
  if (!hidden) return <UiText {...props} />

  // Stars stand high in their line.
  const lowered = { transform: [{ translateY: (props.size ?? 14) * 0.16 }] }
  return (
    <UiText {...props} tx={undefined} style={[props.style, lowered]}>
      {MASK}
    </UiText>
  )
}
