import { truncateString } from '@/core/text/text'
import { useLocale } from '@/i18n/useLocale'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import { UiStatus } from '@/ui/display/UiStatus'
import { InfoTooltip } from '@/ui/feedback/InfoTooltip'
import { formatAmount, formatPercent } from '@/ui/format/formatAmount'
import { formatMonthDayYear } from '@/ui/format/formatDate'
import { UiText } from '@/ui/text/UiText'

import { isFinished } from '../data/savings/earnItems'
import type { FixedAccount } from '../data/savings/savingsRecords'
import { EarnAprInfo } from '../parts/explanations'

/**
 * For reading only: the shortened, upper-case form can no longer be used to look the account up.
 */
const shortId = (id: string) => `#${truncateString(id, 8).toUpperCase()}`

/** The terms of a fixed deposit. */
export function FixedFacts({ account }: { account: FixedAccount }) {
  const { t, locale } = useLocale()
  const percent = formatPercent(account.apr)

  // With a rate, the percentage is set into a translated phrase and coloured as a success; without
  // one, the bare formatted value stands in grey. A period such as `M1` is looked up as
  // `earn.period.M1`, so each period the server sends needs a message of that name, and an empty
  // one becomes a dash.
  return (
    <DetailLines>
      <DetailLine label="earn.fixed-details.annual-interest" info={<EarnAprInfo />}>
        <UiText font="medium" color={account.apr ? 'textSuccess' : 'textGray'}>
          {account.apr ? t('earn.fixed-details.apr', { value: percent }) : percent}
        </UiText>
      </DetailLine>
      <DetailLine label="earn.fixed-details.status">
        <StatusPill status={account.status} />
      </DetailLine>
      <DetailLine label="earn.fixed-details.period">
        {account.period ? t(`earn.period.${account.period}`) : '-'}
      </DetailLine>
      <DetailLine label="earn.fixed-details.maturity-date">
        {formatMonthDayYear(account.matures_at, locale)}
      </DetailLine>
      <DetailLine label="earn.fixed-details.id">{shortId(account.id)}</DetailLine>
      <DetailLine label="earn.fixed-details.interest-type">
        {t('earn.fixed-details.interest-type-value')}
      </DetailLine>
      <DetailLine
        label="earn.fixed-details.scheduled-interest"
        info={
          <InfoTooltip
            title="earn.fixed-details.scheduled-interest"
            description="earn.fixed-details.scheduled-interest-tooltip"
          />
        }
      >
        <BalanceAmountText font="medium" right>
          {formatAmount(account.interest.value.amount, account.currency)}
        </BalanceAmountText>
      </DetailLine>
    </DetailLines>
  )
}

/**
 * An empty status gives a dash on the default background. Any other is reduced to two labels by
 * `isFinished`, so a status it does not count as finished reads as active.
 */
function StatusPill({ status }: { status: string }) {
  const { t } = useLocale()
  if (!status) return <UiStatus status="-" stylesConfig={{ borderRadius: 25 }} />
  const finished = isFinished(status)
  return (
    <UiStatus
      status={t(finished ? 'earn.fixed.status.finished' : 'earn.fixed.status.active')}
      stylesConfig={{
        borderRadius: 25,
        backgroundColor: finished ? 'statusClosedBackground' : 'labelStatusGreenBg',
      }}
    />
  )
}
