import { getAssetTicker } from '@/core/text/assetTicker'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { flexAlignCenter } from '@/ui/theme/tokens'

interface CurrencyBadgeProps {
  /** In any case. */
  asset: string
  size?: number
  fontSize?: number
  offset?: number
}

export function CurrencyBadge({ asset, size = 16, fontSize = 14, offset = 4 }: CurrencyBadgeProps) {
  return (
    <UiRow offset={offset} styleContainer={[flexAlignCenter, { minHeight: size }]}>
      <CurrencyIcon name={asset} size={size} />
      <UiText size={fontSize} font="medium">
        {getAssetTicker(asset)}
      </UiText>
    </UiRow>
  )
}
