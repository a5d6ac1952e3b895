import type { ReactNode } from 'react'

import { toDecimal } from '@/core/decimal'
import { useLocale } from '@/i18n/useLocale'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { formatAmount, formatPercent } from '@/ui/format/formatAmount'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'

import type { SavingsAccount } from '../data/savings/savingsRecords'
import { Beside } from '../parts/Beside'
import { EarnApyInfo } from '../parts/explanations'

/** The rate of a flexible account and what it holds. `children` is the last line. */
export function FlexibleTerms({
  account,
  children,
}: {
  account: SavingsAccount | null
  children: ReactNode
}) {
  const { t } = useLocale()
  const apy = account?.tariff.apy
  const saved = account?.position.balance.value.amount

  return (
    <DetailLines>
      <DetailLine label="earn.create-savings.annual-interest">
        <Beside>
          <UiText font="medium">{apy ? t('earn.details.apy', { value: formatPercent(apy) }) : '-'}</UiText>
          <EarnApyInfo />
        </Beside>
      </DetailLine>
      {toDecimal(saved).greaterThan(0) && (
        <DetailLine label="earn.create-savings.savings-balance">
          {formatAmount(saved, account?.tariff.currency)}
        </DetailLine>
      )}
      {children}
    </DetailLines>
  )
}

/** Tells whoever saves flexibly what a fixed term would bring. */
export function PromoBanner({ rate }: { rate: string }) {
  return (
    <UiNotification type="success" icon={<Icon name="megaphone" color="textSuccess" />} alignCenter>
      <UiText
        tx="earn.create-savings.promo-banner"
        txOptions={{ rate }}
        font="medium"
        color="notificationText"
      />
    </UiNotification>
  )
}
