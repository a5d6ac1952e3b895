import { UiRow } from '@/ui/layout/UiRow'
import type { FontName } from '@/ui/text/fonts'
import { UiText } from '@/ui/text/UiText'
import { flexAlignCenter } from '@/ui/theme/tokens'

import type { Percent } from './ltvZones'

interface PercentageChangeItemProps {
  from: Percent
  to: Percent
  size?: number
  font?: FontName
}

export function PercentageChangeItem({
  from = 0,
  to = 0,
  size = 14,
  font = 'medium',
}: PercentageChangeItemProps) {
  return (
    <UiRow offset={4} styleContainer={flexAlignCenter}>
      <UiText size={size} font={font} color="textGray">{`${from}%`}</UiText>
      <UiText size={size} font={font}>
        →
      </UiText>
      <UiText size={size} font={font}>{`${to}%`}</UiText>
    </UiRow>
  )
}
