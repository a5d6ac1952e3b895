/*
 * Shows an asset as its icon and ticker, in two layouts: a column to head a form, and a row to
 * fill a line. Both take the asset's code and derive the ticker from it.
 */
import { getAssetTicker } from '@/core/text/assetTicker'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { flexAlignCenter } from '@/ui/theme/tokens'

import { Beside } from '../Beside'

/** Stands over a form. */
export function AssetHeading({ asset }: { asset: string }) {
  return (
    <UiRow column offset={8} styleContainer={flexAlignCenter}>
      <CurrencyIcon name={asset} size={32} />
      <UiText size={20} font="medium" uppercase>
        {getAssetTicker(asset)}
      </UiText>
    </UiRow>
  )
}

/** The value of a line in a confirmation. */
export function AssetValue({ asset, iconSize = 20 }: { asset: string; iconSize?: number }) {
  // Relies on the default gap of 4 between icon and ticker.
  return (
    <Beside>
      <CurrencyIcon name={asset} size={iconSize} />
      <UiText font="medium" uppercase>
        {getAssetTicker(asset)}
      </UiText>
    </Beside>
  )
}
