/*
 * Lays out a loaded transaction: headline, facts, a link to the support chat, an offer to freeze
 * the card, and the status history. The parts share the one record passed in and fetch nothing
 * themselves. Signed amounts come from the same helpers with the transaction's type, which keeps
 * the headline, the facts and the history consistent. The freeze and the funding source act on the
 * card of this transaction, which need not be the selected one.
 */
import { StyleSheet, View } from 'react-native'

import { toDecimal } from '@/core/decimal'
import { useAppDispatch } from '@/core/state'
import { getAssetTicker } from '@/core/text/assetTicker'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { screenNames } from '@/integrations/analytics/vocabulary'
import { intercomDisplayMessenger } from '@/integrations/support-chat/intercom'
import { UiButton } from '@/ui/controls/UiButton'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { BalanceAmountText } from '@/ui/display/BalanceAmountText'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import { Status } from '@/ui/display/Status'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { formatAmount } from '@/ui/format/formatAmount'
import { formatDate } from '@/ui/format/formatDate'
import { Icon } from '@/ui/icons/Icon'
import { Page } from '@/ui/layout/Page'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

import { CardTransactionImage } from './CardTransactionImage'
import { signedAmount, signedAmounts } from './signedAmounts'
import { StatusHistorySection } from './StatusHistorySection'
import type { CardTransactionDetailsOut } from '../data/cardRecords'
import { maskedNumber } from '../parts/maskedNumber'
import { openFundingSource } from '../parts/openFundingSource'
import { CardChangeConfirmation } from '../settings/CardChangeConfirmation'

interface Props {
  transaction: CardTransactionDetailsOut
}

export function TransactionDetailsContent({ transaction }: Props) {
  const { t } = useLocale()
  // Needed just to be handed to the messenger helper.
  const dispatch = useAppDispatch()
  const { showBottomSheet } = useBottomSheet()
  const { card, type, status_history } = transaction

  // Opens the same confirmation as the settings menu, so its refresh and its handling of a card
  // already frozen apply here too.
  const askToFreeze = () =>
    showBottomSheet('component', { component: <CardChangeConfirmation change="freeze" cardId={card.id} /> })

  // An empty card id disables the freeze button, as it does the funding source badge below, so
  // neither starts a request for no card. The history is checked for entries here because its
  // section would draw a heading over nothing.
  return (
    <Page style={styles.page}>
      <AmpBlockView style={styles.record}>
        <Headline transaction={transaction} />
        <Facts transaction={transaction} />
      </AmpBlockView>
      <UiTouchable role="link" onPress={() => intercomDisplayMessenger(dispatch)} style={styles.help}>
        <Icon name="circle-question-mark" size={16} color="link" />
        <UiText tx="card.transactions.details.help-button" color="link" />
      </UiTouchable>
      <View style={styles.freeze}>
        <UiNotification type="info" message={t('card.transactions.details.info')} />
        <UiButton type="secondary" fullWidth disabled={!card.id} onPress={askToFreeze}>
          card.transactions.details.freeze-card
        </UiButton>
      </View>
      {status_history.length > 0 && <StatusHistorySection type={type} history={status_history} />}
    </Page>
  )
}

/**
 * Both amounts are shown without conditions, so for a transaction in one currency the merchant's
 * amount appears as well, where the list row would drop it.
 */
function Headline({ transaction }: Props) {
  const { type, status, merchant_name } = transaction
  const { billed, merchant } = signedAmounts(type, transaction)
  return (
    <View style={styles.headline}>
      <CardTransactionImage type={type} status={status} size="m" />
      <UiText size={20} font="medium" center style={styles.merchant}>
        {merchant_name.trim()}
      </UiText>
      <View style={styles.amounts}>
        <BalanceAmountText size={24} font="medium">
          {billed}
        </BalanceAmountText>
        <UiText color="textGray">{merchant}</UiText>
      </View>
    </View>
  )
}

/**
 * Rows without content are left out. The fee is compared as a number, so a fee of `0.00` gives no
 * row, which a comparison with the text `0` would miss.
 */
function Facts({ transaction }: Props) {
  const { locale } = useLocale()
  // The charged amount and the funding source badge both come from `wallet_value`, so the figure
  // and the asset named beside it belong together.
  const { type, status, card, fee, wallet_value, decline_reason_message: reason } = transaction
  // The reason is chosen with a ternary because `&&` would leave an empty string as a bare text
  // inside a `View`, which React Native does not accept.
  return (
    <View style={styles.facts}>
      <DetailLines>
        <DetailLine label="card.transactions.details.date">
          {formatDate(transaction.created_at, locale)}
        </DetailLine>
        <DetailLine label="card.transactions.details.card">{maskedNumber(card.last4)}</DetailLine>
        <DetailLine label="card.transactions.details.merchant">{transaction.merchant_name.trim()}</DetailLine>
        <DetailLine label="card.transactions.details.funding-source">
          <FundingSourceBadge cardId={card.id} asset={wallet_value.asset} />
        </DetailLine>
        <DetailLine label="card.transactions.details.transaction-amount">
          {signedAmounts(type, transaction).merchant}
        </DetailLine>
        {fee && toDecimal(fee.amount).greaterThan(0) && (
          <DetailLine label="card.transactions.details.transaction-fee">
            {formatAmount(fee.amount, fee.asset)}
          </DetailLine>
        )}
        <DetailLine label="card.transactions.details.amount-charged">
          {signedAmount(type, wallet_value)}
        </DetailLine>
        {status && (
          <DetailLine label="card.transactions.details.status">
            <Status type={status} />
          </DetailLine>
        )}
      </DetailLines>
      {reason ? <UiNotification type="error" message={reason} /> : null}
    </View>
  )
}

/**
 * Names the asset that paid for this transaction and leads to the card's funding source. The asset
 * is the one recorded with the transaction, so it can differ from what the card uses now.
 */
function FundingSourceBadge({ cardId, asset }: { cardId: string; asset: string }) {
  const { t } = useLocale()
  const { colors } = useTheme()
  // The visible words say what paid but not what a press does, so the label for screen readers
  // puts the action before the ticker. `hitSlop` adds 10 on each side, which brings a badge 24
  // high to a touch height of 44.
  return (
    <UiTouchable
      role="button"
      aria-label={`${t('card.change-funding-source.title')}: ${getAssetTicker(asset)}`}
      disabled={!cardId}
      hitSlop={10}
      onPress={() => openFundingSource(cardId, screenNames.cardTransactionDetails)}
      style={[styles.badge, { backgroundColor: colors.background }]}
    >
      <UiText tx="card.transactions.details.paid-with-wallet" font="medium" />
      <CurrencyIcon name={asset} size={16} />
      <UiText font="medium">{getAssetTicker(asset)}</UiText>
    </UiTouchable>
  )
}

/**
 * The page has no gap of its own; the parts bring their spacing, such as the 24 around the help
 * link. The badge's margin of -2 lets a height of 24 take up 20 in its line, so that row grows
 * less than it otherwise would.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, gap: 0 },
  record: { gap: 32 },
  headline: { alignItems: 'center', gap: 8 },
  merchant: { lineHeight: 24 },
  amounts: { alignItems: 'center', gap: 4 },
  facts: { gap: 16 },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 24,
    marginVertical: -2,
    paddingHorizontal: 8,
    borderRadius: 12,
  },
  help: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginVertical: 24,
    padding: 12,
  },
  freeze: { gap: 12 },
})
