/*
 * Shows a yield as a percentage, with colour and arrow both taken from its sign. Zero is grey and
 * has no arrow.
 */
import { toDecimal } from '@/core/decimal'
import { formatPercent } from '@/ui/format/formatAmount'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'

import { Beside } from './Beside'

interface StakingApyValueProps {
  value?: string | null
  fallback?: string | null
  size?: number
  iconSize?: number
  /** Follows the percentage. */
  optionalText?: string
  withoutIcon?: boolean
}

/** A network's yield, which may also be below zero. */
export function StakingApyValue({
  value,
  fallback,
  size = 20,
  iconSize = 12,
  optionalText,
  withoutIcon = false,
}: StakingApyValueProps) {
  // An empty string falls through as null does: '' with a fallback of '4.2' gives '4.2'. The
  // string '0' is truthy, so a real zero is kept.
  const percent = value || fallback || '0'
  // For '-0.5' this is below zero: the error colour and a downward arrow.
  const sign = toDecimal(percent).comparedTo(0)
  const color = sign === 0 ? 'textGray' : sign > 0 ? 'textSuccess' : 'textError'
  return (
    <Beside gap={8}>
      {sign !== 0 && !withoutIcon && (
        <Icon name={sign > 0 ? 'arrow-up' : 'arrow-down'} size={iconSize} strokeWidth={3} color={color} />
      )}
      <UiText size={size} font="medium" color={color}>
        {optionalText ? `${formatPercent(percent)} ${optionalText}` : formatPercent(percent)}
      </UiText>
    </Beside>
  )
}
