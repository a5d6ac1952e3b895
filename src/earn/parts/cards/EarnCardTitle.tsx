/*
 * Puts an asset's icon and names on one side of a line and its rate, with label and explanation,
 * on the other. The asset's record comes from the wallet's store by its code.
 */
import type { ReactNode } from 'react'

import { getAssetTicker } from '@/core/text/assetTicker'
import type { MessageKey } from '@/i18n/i18n'
import { CurrencyItem } from '@/ui/display/CurrencyItem'
import { UiText } from '@/ui/text/UiText'
import { useAssetFromStore } from '@/wallet/data/assets/useAssetFromStore'

import { Beside } from '../Beside'

interface EarnCardTitleProps {
  code: string
  /**
   * Sets the icon to 34 instead of 40 and leaves the code's text to the defaults of CurrencyItem.
   */
  small?: boolean
  rate: ReactNode
  /** What kind of rate it is, and the mark that explains it. */
  rateLabel: MessageKey
  rateInfo: ReactNode
}

/** The asset of a card, and what it earns. */
export function EarnCardTitle({ code, small = false, rate, rateLabel, rateInfo }: EarnCardTitleProps) {
  // Without a record the code alone must do: the ticker is derived from it, and logo and name stay
  // empty.
  const { asset } = useAssetFromStore(code)
  return (
    <CurrencyItem
      data={asset ?? { code, logo: '', ticker: getAssetTicker(code), name: '' }}
      {...(small ? { iconSize: 34 } : { iconSize: 40, assetCodeSize: 16, assetCodeLineHeight: 19 })}
      offsetHorizontalContainer={0}
      offsetVerticalContainer={0}
      offsetBetween={0}
      leftComponentOnCenter
      leftTopComponent={rate}
      leftBottomComponent={
        <Beside>
          <UiText tx={rateLabel} color="textGray" />
          {rateInfo}
        </Beside>
      }
    />
  )
}
