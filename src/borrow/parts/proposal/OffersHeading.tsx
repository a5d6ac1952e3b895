import { UiText } from '@/ui/text/UiText'

export function OffersHeading() {
  return (
    <UiText
      tx="borrow.open-credit-line.choose-collateral.title"
      role="heading"
      size={16}
      font="medium"
      center
    />
  )
}
