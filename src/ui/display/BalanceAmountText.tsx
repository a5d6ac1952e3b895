import { useAppSelector } from '@/core/state'
import { UiText, type UiTextProps } from '@/ui/text/UiText'

import { HiddenAmount } from './HiddenAmount'

/** An amount that the eye button hides */
export function BalanceAmountText(props: UiTextProps) {
  const hidden = useAppSelector((state) => state.applicationStore.hiddenBalances)
  return hidden ? <HiddenAmount {...props} /> : <UiText {...props} />
}
