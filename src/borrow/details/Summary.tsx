/*
 * Renders the main part of a credit line's page: the asset icon and headline amount, a list of
 * detail lines, and the buttons to repay or draw. The line is only read here. detailsView turns
 * its status and amounts into flags that decide most of the optional blocks, so a new rule about
 * when a block shows usually belongs there. The buttons and the notice link change nothing
 * themselves; they navigate to other screens with the line's id.
 */
import { View } from 'react-native'

import { Trans } from '@/i18n/Trans'
import { useLocale } from '@/i18n/useLocale'
import {
  navigateToCreditLineRepayment,
  navigateToEditCollateralCreditLine,
  navigateToUseCreditLine,
} from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import { UiStatus } from '@/ui/display/UiStatus'
import { InfoTooltip } from '@/ui/feedback/InfoTooltip'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { formatAmount } from '@/ui/format/formatAmount'
import { formatMonthDayYear } from '@/ui/format/formatDate'
import { EqualShares } from '@/ui/layout/EqualShares'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { alignSelfCenter } from '@/ui/theme/tokens'

import { detailsView, statusPill } from './detailsView'
import type { SecuredFinancing } from '../data/creditLineRecords'
import { CopyableId } from '../parts/CopyableId'
import { formatFigure } from '../parts/formatFigure'
import { Headline } from '../parts/Headline'
import { MaskedText } from '../parts/MaskedText'
import { NoticeLink } from '../parts/NoticeLink'

/**
 * Prefix of the message keys below. Detail labels are passed on as keys, while the button captions
 * and the no-fixed-term value are translated here with t.
 */
const texts = 'borrow.credit-line-details'

/**
 * Pairs a date field of the line with the last part of its label key. The const assertion keeps
 * the field names as literals, so that line[date] below is typed as those fields. A pair whose
 * date is empty renders nothing: a line with only closed_at set gets one extra row.
 */
const endDates = [
  ['closed_at', 'closed-date'],
  ['liquidated_at', 'liquidated-date'],
  ['rejected_at', 'rejected-date'],
] as const

/** What can be borrowed, what is owed, and what can be done about either. */
export function Summary({ line }: { line: SecuredFinancing }) {
  const { t, locale } = useLocale()
  // Worked out on each render, so the blocks follow the record. An ACTIVE line with nothing owed
  // and funds left gets the draw button but no repay button; a PENDING one gets neither, as both
  // flags ask for ACTIVE.
  const view = detailsView(line)
  // A pending line shows what was asked for, any other what can still be drawn. For an archived
  // line the value is picked too but not rendered, because view.figures is false.
  const headline = view.requested ? line.requested_borrow : line.available_to_use
  // Shared by the three navigation calls; the target screens get the id and not this copy of the
  // line.
  const params = { id: line.id }

  return (
    <UiRow column offset={24} offsetLeft={8} offsetRight={8}>
      <UiRow column offset={16} offsetBottom={view.figures ? 0 : 8}>
        <View style={alignSelfCenter}>
          <CurrencyIcon name={line.used.asset} size={40} />
        </View>
        {view.figures && (
          <Headline
            label={`${texts}.${view.requested ? 'requested-amount' : 'available-funds'}`}
          >{`${formatAmount(headline.amount)} ${headline.asset}`}</Headline>
        )}
      </UiRow>

      <DetailLines>
        {view.figures && (
          <UiRow column offset={8}>
            <DetailLine label={`${texts}.total-credit-limit`}>
              <MaskedText>{formatFigure(line.borrowing_power)}</MaskedText>
            </DetailLine>
            {view.manage && (
              <UiNotification type="info">
                <UiText lines="no-widow" color="notificationTextInfo">
                  <Trans
                    t={`${texts}.credit-limit-info`}
                    components={{
                      // Trans hands in the words, so the wording of the link is not fixed here.
                      // The notice sits under view.manage, which offers the way to the collateral
                      // screen on ACTIVE lines only.
                      link: (words) => (
                        <NoticeLink onPress={() => navigateToEditCollateralCreditLine({ params })}>
                          {words}
                        </NoticeLink>
                      ),
                    }}
                  />
                </UiText>
              </UiNotification>
            )}
          </UiRow>
        )}
        {view.balance && (
          <DetailLine label={`${texts}.total-balance`}>
            <MaskedText>{formatFigure(line.repayment)}</MaskedText>
          </DetailLine>
        )}
        {view.interest && (
          <DetailLine
            label={`${texts}.pending-interest`}
            info={
              <InfoTooltip
                title="borrow.tooltips.interest.title"
                description="borrow.tooltips.interest.description"
              />
            }
          >
            <MaskedText>{formatFigure(line.pending_interest)}</MaskedText>
          </DetailLine>
        )}
        <CopyableId id={line.id} label={`${texts}.loan-id`} />
        <DetailLine label={`${texts}.status`}>
          <CreditLineStatus type={line.status} isLiquidationRisk={line.at_liquidation_risk} />
        </DetailLine>
        <DetailLine label={`${texts}.creation-date`}>
          {formatMonthDayYear(line.created_at, locale)}
        </DetailLine>
        {endDates.map(
          ([date, label]) =>
            line[date] && (
              <DetailLine key={date} label={`${texts}.${label}`}>
                {formatMonthDayYear(line[date], locale)}
              </DetailLine>
            ),
        )}
        <DetailLine label={`${texts}.loan-duration`}>{t(`${texts}.no-fixed-term`)}</DetailLine>
      </DetailLines>

      <EqualShares>
        {view.repay && (
          <UiButton
            type="secondary"
            fullWidth
            testID="borrow-detail-button-repay"
            onPress={() => navigateToCreditLineRepayment({ params })}
          >
            {t(`${texts}.repay`)}
          </UiButton>
        )}
        {view.draw && (
          <UiButton
            fullWidth
            testID="borrow-detail-button-use-funds"
            onPress={() => navigateToUseCreditLine({ params })}
          >
            {t(`${texts}.use-funds-button`)}
          </UiButton>
        )}
      </EqualShares>
    </UiRow>
  )
}

/**
 * The status arrives as a plain string, so one that the tone table does not list still gets a
 * pill: FROZEN becomes borrow.statuses.frozen in the info tone.
 */
function CreditLineStatus({ type, isLiquidationRisk }: { type: string; isLiquidationRisk: boolean }) {
  const { t } = useLocale()
  // The label is a message key and still has to go through t.
  const { label, tone } = statusPill(type, isLiquidationRisk)
  return (
    <View>
      <UiStatus status={t(label)} type={tone} />
    </View>
  )
}
