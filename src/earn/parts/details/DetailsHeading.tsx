/*
 * Provides the two headings of a details page, one for a balance and one for an offer. Both go
 * through the same inner heading, which sets the asset's icon over their centred content.
 */
import type { ReactNode } from 'react'

import type { MessageKey } from '@/i18n/i18n'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { formatAmount } from '@/ui/format/formatAmount'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { flexAlignCenter } from '@/ui/theme/tokens'

import type { Valued } from '../../data/savings/savingsRecords'
import { CaptionedTotal } from '../CaptionedTotal'

interface BalanceHeadingProps {
  asset: string
  caption: MessageKey
  /**
   * The equivalent may be absent, and its line is then left out. Unlike on the cards, an
   * equivalent of zero is still shown.
   */
  balance: Valued
}

/** What the user holds here. */
export function BalanceHeading({ asset, caption, balance }: BalanceHeadingProps) {
  return (
    <Heading asset={asset}>
      <CaptionedTotal caption={caption} total={formatAmount(balance.value.amount, asset)} />
      {balance.equivalent && (
        <BalanceAmountText color="textGray">
          {formatAmount(balance.equivalent.amount, balance.equivalent.asset, { approxy: true })}
        </BalanceAmountText>
      )}
    </Heading>
  )
}

/** Where the user holds nothing: the asset, and what it would earn. */
export function OfferHeading({
  asset,
  name,
  children,
}: {
  asset: string
  name: string
  /**
   * Follows the name, in the same centred column.
   */
  children: ReactNode
}) {
  return (
    <Heading asset={asset}>
      <UiText size={32} font="medium" center>
        {name}
      </UiText>
      {children}
    </Heading>
  )
}

/**
 * The wider gap of 16 parts the icon from the text, and the inner 8 holds the lines of text
 * together.
 */
function Heading({ asset, children }: { asset: string; children: ReactNode }) {
  return (
    <UiRow column offset={16} styleContainer={flexAlignCenter}>
      <CurrencyIcon name={asset} size={40} />
      <UiRow column offset={8} styleContainer={flexAlignCenter}>
        {children}
      </UiRow>
    </UiRow>
  )
}
