/*
 * Draws the block that sums up a user's cards and leads to the card page when pressed. The view of
 * the summary selects one of four contents, and all of them are set into the same Line, so
 * picture, title and arrow keep their places. Only the view without a card adds a button, which
 * starts the application. Marks and masked numbers come from helpers shared with other card parts.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { navigateToCard } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { UiStatus } from '@/ui/display/UiStatus'
import { formatAmount } from '@/ui/format/formatAmount'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import { resolveColor, type Color } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'
import SmallCard from '@assets/illustrations/payment-card-small.svg'

import type { CardSummary } from './cardSummary'
import type { CardOut } from '../data/cardRecords'
import { maskedNumber } from '../parts/maskedNumber'
import { statusMark } from '../parts/statusMarks'
import { useApplyForCard } from '../parts/useApplyForCard'

export function CardSummaryBlock({ summary, background }: { summary: CardSummary; background: Color }) {
  const theme = useTheme()
  // Called in every view, as a hook must be, though only the view without a card uses the result.
  const apply = useApplyForCard()

  return (
    <UiTouchable
      role="link"
      onPress={() => navigateToCard()}
      style={[styles.block, { backgroundColor: resolveColor(theme, background) }]}
    >
      <SummaryLine summary={summary} />
      {summary.view === 'none' && (
        <UiButton type="secondary" size="small" fullWidth onPress={apply}>
          card.wallet-section.button
        </UiButton>
      )}
    </UiTouchable>
  )
}

/**
 * Turns each view into marks and a text for Line. The switch has no default: each case returns,
 * and the view it matches decides which fields of the summary may be read.
 */
function SummaryLine({ summary }: { summary: CardSummary }) {
  switch (summary.view) {
    case 'none':
      return (
        <Line titleMark={<PayBadge />}>
          <UiText tx="card.wallet-section.description" size={12} color="textGray" />
        </Line>
      )
    // The type serves as the key of its pill, so the list of types must be free of duplicates. The
    // count is a separate field and may be higher: two cards of one type would give one pill and a
    // count of 2.
    case 'several':
      return (
        <Line
          titleMark={summary.types.map((type) => (
            <TypePill key={type} type={type} />
          ))}
        >
          <UiText
            tx="card.wallet-section.card-count"
            txOptions={{ count: summary.count }}
            size={12}
            color="textGray"
          />
        </Line>
      )
    // Says in words that the card is inactive and leaves the reason to the mark at the side.
    case 'inactive':
      return (
        <Line sideMark={<SideMark card={summary.card} />}>
          <UiText tx="card.wallet-section.inactive" size={12} color="textGray" />
        </Line>
      )
    // Without the last four digits nothing stands below the title, not even the balance. With
    // them, a missing balance leaves the number alone on its line.
    case 'active': {
      const { type, last4, balance } = summary.card
      return (
        <Line titleMark={<TypePill type={type} />}>
          {last4 ? (
            <AmpBlockView style={styles.ends}>
              <UiText size={12} color="textGray" style={styles.giving}>
                {maskedNumber(last4)}
              </UiText>
              {balance && <UiText font="medium">{formatAmount(balance.amount, balance.asset)}</UiText>}
            </AmpBlockView>
          ) : null}
        </Line>
      )
    }
  }
}

/**
 * The title mark sits in the row of the title, the side mark beyond both rows of text, next to the
 * arrow.
 */
interface LineProps {
  titleMark?: ReactNode
  sideMark?: ReactNode
  /** Below the title. */
  children: ReactNode
}

/**
 * The picture is hidden from screen readers, since the title beside it already says what the block
 * is about. The texts take all the width that is left, which pushes the side mark and arrow to the
 * edge.
 */
function Line({ titleMark, sideMark, children }: LineProps) {
  return (
    <View style={styles.line}>
      <SmallCard width={70} height={44} aria-hidden />
      <View style={styles.texts}>
        <View style={styles.ends}>
          <UiText tx="card.wallet-section.title" font="medium" lineHeight={16} style={styles.giving} />
          {titleMark}
        </View>
        {children}
      </View>
      {sideMark}
      <Icon name="arrow-right" size={16} color="text" />
    </View>
  )
}

/**
 * The type is lowered to build the message key, so VIRTUAL looks up
 * card.wallet-section.types.virtual. An empty translation falls back to the type as it came.
 */
function TypePill({ type }: { type: string }) {
  const { t } = useLocale()
  return (
    <UiStatus
      status={t(`card.wallet-section.types.${type.toLowerCase()}`) || type}
      stylesConfig={{ backgroundColor: 'labelMintBg', textColor: 'infoLabelText' }}
    />
  )
}

/**
 * Uses the table of statuses shared with the card picture, so icon and colour agree in both
 * places. A status without an entry there draws nothing, and the line then has only its text.
 */
function SideMark({ card }: { card: CardOut }) {
  const mark = statusMark(card.status)
  if (!mark) return null
  return (
    <View style={styles.ends}>
      <Icon name={mark.icon} size={12} color={mark.color} />
      <UiText tx={mark.label} size={10} color={mark.color} uppercase />
    </View>
  )
}

/**
 * Stands in the title row where the other views have their type pills, as there is no card yet to
 * name a type.
 */
function PayBadge() {
  const { colors } = useTheme()
  return (
    <View style={[styles.pay, { backgroundColor: colors.card }]}>
      <Icon name="google" size={10} color="text" />
      <UiText size={12} lineHeight={13} font="medium">
        Pay
      </UiText>
    </View>
  )
}

/**
 * The growing style goes to the first text of a row, which moves whatever follows it to the far
 * end.
 */
const styles = StyleSheet.create({
  block: { gap: 12, padding: 12, borderRadius: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 8 },
  ends: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  giving: { flex: 1 },
  pay: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    minHeight: 20,
    paddingHorizontal: 12,
    borderRadius: 12,
  },
})
