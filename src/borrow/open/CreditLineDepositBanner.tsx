import { Trans } from '@/i18n/Trans'
import { navigateToEstimateCreditLine, navigateToWalletCurrencies } from '@/shell/navigation'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { UiText } from '@/ui/text/UiText'

import { NoticeLink } from '../parts/NoticeLink'

export function CreditLineDepositBanner({ asset }: { asset: string }) {
  return (
    <UiNotification type="info">
      <UiText lines="no-widow" color="notificationTextInfo">
        <Trans
          t="borrow.open-credit-line.deposit-banner.text"
          components={{
            deposit: (words) => (
              <NoticeLink onPress={() => navigateToWalletCurrencies({ type: 'deposit' })}>{words}</NoticeLink>
            ),
            estimate: (words) => (
              <NoticeLink onPress={() => navigateToEstimateCreditLine({ params: { asset } })}>
                {words}
              </NoticeLink>
            ),
          }}
        />
      </UiText>
    </UiNotification>
  )
}
