/*
 * Draws the card of one savings item, in a flexible or a fixed form. Both share the frame, the
 * title and the balance line, and differ in the rate they show, the details below it and the page
 * they open. The flexible card also has buttons to deposit and withdraw, while the fixed one shows
 * its maturity date and, once finished, a status.
 */
import { balanceIsZero } from '@/core/decimal'
import { useLocale } from '@/i18n/useLocale'
import { navigateToEarnDetails, navigateToEarnFixedDetails } from '@/shell/navigation'
import { DetailLine } from '@/ui/display/DetailLine'
import { UiStatus } from '@/ui/display/UiStatus'
import { formatPercent } from '@/ui/format/formatAmount'
import { formatMonthDayYear } from '@/ui/format/formatDate'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'

import { EarnAmountWithEquivalent } from './EarnAmountWithEquivalent'
import { EarnCardFrame } from './EarnCardFrame'
import { EarnCardTitle } from './EarnCardTitle'
import type { EarnItem } from '../../data/savings/earnItems'
import { EarnActionButtons } from '../EarnActionButtons'
import { EarnedAmount } from '../EarnedAmount'
import { EarnAprInfo, EarnApyInfo } from '../explanations'

export function EarnCard({
  data,
  accountType = 'flexible',
}: {
  data: EarnItem
  /**
   * Chosen by the caller and not read from the item, so it must fit the data: the fixed card
   * relies on the maturity date, the flexible one on the current yield.
   */
  accountType?: 'flexible' | 'fixed'
}) {
  return accountType === 'fixed' ? <FixedCard data={data} /> : <FlexibleCard data={data} />
}

function FlexibleCard({ data }: { data: EarnItem }) {
  const { id, currency, apy, investor_position } = data
  // Serves twice: it allows the withdraw button, and it keeps the earnings green while there is
  // something to earn on.
  const hasBalance = !balanceIsZero(investor_position.balance.value.amount)
  // Past interest alone also keeps the earnings green: after a full withdrawal, a balance of 0
  // with interest of 0.3 stays green, and only 0 with 0 turns grey.
  const interest = investor_position.interest.value.amount

  return (
    <EarnCardFrame gap={24} onPress={() => navigateToEarnDetails(id)} testID={`earn-card-${id}`}>
      <EarnCardTitle
        code={currency}
        rate={<Rate>{formatPercent(apy.current)}</Rate>}
        rateLabel="earn.deposit.confirmation.apy"
        rateInfo={<EarnApyInfo iconColor="textGray" />}
      />
      <UiRow column offset={12}>
        <DetailLine label="earn.card.your-balance" alignTop>
          <Balance data={data} />
        </DetailLine>
        <DetailLine label="earn.card.total-earned">
          <EarnedAmount amount={interest} asset={currency} earning={hasBalance || !balanceIsZero(interest)} />
        </DetailLine>
      </UiRow>
      <EarnActionButtons tariffId={id} showWithdrawButton={hasBalance} />
    </EarnCardFrame>
  )
}

function FixedCard({ data }: { data: EarnItem }) {
  const { t, locale } = useLocale()
  // The rate is printed as it comes with a percent sign, so 5.5 reads "5.5%". A missing one is
  // left to formatPercent(null), which gives the same text for no rate as elsewhere.
  const { id, currency, apr, maturityDate, status } = data

  return (
    <EarnCardFrame gap={16} onPress={() => navigateToEarnFixedDetails(id)} testID={`earn-card-${id}`}>
      <EarnCardTitle
        code={currency}
        small
        rate={<Rate>{apr ? `${apr}%` : formatPercent(null)}</Rate>}
        rateLabel="earn.deposit.confirmation.apr"
        rateInfo={<EarnAprInfo iconColor="textGray" />}
      />
      <UiRow column offset={12}>
        <DetailLine label="earn.fixed.card.your-balance" alignTop>
          <Balance data={data} />
        </DetailLine>
        <DetailLine label="earn.fixed.card.maturity-date">
          {formatMonthDayYear(maturityDate, locale)}
        </DetailLine>
        {status === 'FINISHED' && (
          <DetailLine label="earn.fixed.card.status">
            <UiStatus
              status={t('earn.fixed.status.finished')}
              stylesConfig={{
                backgroundColor: 'statusClosedBackground',
                textColor: 'statusClosedText',
                borderRadius: 6,
              }}
            />
          </DetailLine>
        )}
      </UiRow>
    </EarnCardFrame>
  )
}

function Rate({ children }: { children: string }) {
  return (
    <UiText size={20} font="medium" color="textSuccess">
      {children}
    </UiText>
  )
}

/**
 * Shared by both cards. A zero balance is greyed; otherwise the colour stays undefined and the
 * text keeps its default.
 */
function Balance({ data }: { data: EarnItem }) {
  const { value, equivalent } = data.investor_position.balance
  return (
    <EarnAmountWithEquivalent
      amount={value.amount}
      asset={data.currency}
      equivalent={equivalent}
      color={balanceIsZero(value.amount) ? 'textGray' : undefined}
    />
  )
}
