import { toDecimal } from '@/core/decimal'
import { LabelMoreLess, type LabelMoreLessProps } from '@/ui/display/LabelMoreLess'
import { makeAmountPretty } from '@/ui/format/prettyAmount'

interface LabelPriceChangeProps {
  percentage: string | number
  size?: LabelMoreLessProps['size']
}

/** Colour and arrow tell the direction, so the figure has no sign. */
export function LabelPriceChange({ percentage, size }: LabelPriceChangeProps) {
  return (
    <LabelMoreLess
      value={percentage}
      size={size}
      label={`${makeAmountPretty(toDecimal(percentage).abs(), 2)}%`}
    />
  )
}
