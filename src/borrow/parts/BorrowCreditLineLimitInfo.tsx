import { InfoTooltip } from '@/ui/feedback/InfoTooltip'

export function BorrowCreditLineLimitInfo() {
  return (
    <InfoTooltip
      title="borrow.open-credit-line.info.credit-line-limit.title"
      description="borrow.open-credit-line.info.credit-line-limit.description"
    />
  )
}
