import { StyleSheet, View } from 'react-native'

import { balanceIsZero } from '@/core/decimal'
import { getAssetTicker } from '@/core/text/assetTicker'
import type { MessageKey } from '@/i18n/messageKey'
import { useLocale } from '@/i18n/useLocale'
import {
  navigateToCreditLineDetails,
  navigateToCreditLineRepayment,
  navigateToEditCollateralCreditLine,
  navigateToUseCreditLine,
} from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { CurrencyItem } from '@/ui/display/CurrencyItem'
import { DetailLine } from '@/ui/display/DetailLine'
import { UiAvatarGroup } from '@/ui/display/UiAvatarGroup'
import { formatAmount } from '@/ui/format/formatAmount'
import { formatMonthDayYear } from '@/ui/format/formatDate'
import { EqualShares } from '@/ui/layout/EqualShares'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { flexAlignCenter, tabularFigures } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'
import { createAsset } from '@/wallet/data/assets/asset'
import { useAssetFromStore } from '@/wallet/data/assets/useAssetFromStore'

import { cardButtons, cardStrip } from './cardView'
import { isArchived } from '../../data/creditLineEnums'
import type { SecuredFinancing } from '../../data/creditLineRecords'
import { formatFigure, formatWithCode } from '../formatFigure'
import { LiquidationRiskNotice } from '../ltv/LiquidationRiskNotice'
import { LtvProgress } from '../ltv/LtvProgress'
import { thresholdProps } from '../ltv/ltvZones'
import { MaskedText } from '../MaskedText'
import { Plate } from '../Plate'

export interface BorrowCardProps {
  data: SecuredFinancing
  /** "gray" for a card that stands on white. */
  backgroundColor?: 'white' | 'gray'
}

const buttons = {
  repay: { type: 'secondary', open: navigateToCreditLineRepayment },
  'use-funds': { type: 'primary', open: navigateToUseCreditLine },
  'add-collateral': { type: 'primary', open: navigateToEditCollateralCreditLine },
} as const

const endings = {
  CLOSED: { label: 'borrow.credit-card.closed-date', date: 'closed_at' },
  REJECTED: { label: 'borrow.credit-card.rejected-date', date: 'rejected_at' },
  LIQUIDATED: { label: 'borrow.credit-card.liquidated-date', date: 'liquidated_at' },
} as const

/** One credit line in a list. A press beside its buttons opens its details. */
export function BorrowCard({ data: line, backgroundColor = 'white' }: BorrowCardProps) {
  const { id, status, at_liquidation_risk } = line
  const white = backgroundColor === 'white'
  const { t } = useLocale()
  const openDetails = () => navigateToCreditLineDetails(id)

  // As one control, the card would hide its buttons from the screen reader: for that, its head opens the details.
  return (
    <UiTouchable
      accessible={false}
      tabIndex={-1}
      onPress={openDetails}
      style={styles.card}
      testID="borrow-card"
    >
      <Plate backgroundColor={white ? 'background' : 'card'} style={styles.card}>
        <BorrowCardStatus status={status} isLiquidationRisk={at_liquidation_risk} />
        <View style={styles.parts}>
          <Head line={line} onPress={openDetails} />
          <Facts line={line} />
          {status === 'ACTIVE' && (
            <UiRow column offset={8}>
              <LtvProgress
                percent={line.ltv}
                background={white ? 'gray' : 'white'}
                {...thresholdProps(line.ltv_threshold_percents)}
              />
              {at_liquidation_risk && <LiquidationRiskNotice />}
            </UiRow>
          )}
          {/* At the foot of a card that is higher than it needs to be. */}
          <View style={styles.rest} />
          <EqualShares>
            {cardButtons(line).map((name) => (
              <UiButton
                key={name}
                type={buttons[name].type}
                fullWidth
                onPress={() => buttons[name].open({ params: { id } })}
                aria-label={`${t(`borrow.credit-card.buttons.${name}`)}: ${getAssetTicker(line.used.asset)}`}
              >
                {`borrow.credit-card.buttons.${name}` satisfies MessageKey}
              </UiButton>
            ))}
          </EqualShares>
        </View>
      </Plate>
    </UiTouchable>
  )
}

function BorrowCardStatus({ status, isLiquidationRisk }: { status: string; isLiquidationRisk: boolean }) {
  const { colors } = useTheme()
  const strip = cardStrip(status, isLiquidationRisk)
  if (!strip) return null
  return (
    <View style={[styles.strip, { backgroundColor: colors[strip.background] }]}>
      <UiText tx={strip.text} size={12} color={strip.color} uppercase center />
    </View>
  )
}

function Head({ line, onPress }: { line: SecuredFinancing; onPress: () => void }) {
  const { asset } = useAssetFromStore(line.used.asset)
  const lends = line.status !== 'PENDING' && !isArchived(line.status)
  return (
    <CurrencyItem
      data={asset ?? createAsset(line.used.asset)}
      onPress={onPress}
      offsetHorizontalContainer={0}
      offsetVerticalContainer={0}
      leftComponentOnCenter
      offsetBetween={2}
      leftTopComponent={lends && <UiText tx="borrow.credit-card.available-title" size={10} uppercase right />}
      leftBottomComponent={
        lends && (
          <MaskedText size={20} style={styles.available}>
            {formatFigure(line.available_to_use)}
          </MaskedText>
        )
      }
    />
  )
}

function Facts({ line }: { line: SecuredFinancing }) {
  const { t, locale } = useLocale()
  const { status, collateral_assets } = line

  if (isArchived(status)) {
    const { label, date } = endings[status]
    return (
      <UiRow column offset={12}>
        <DetailLine label="borrow.credit-card.creation-date">
          {formatMonthDayYear(line.created_at, locale)}
        </DetailLine>
        <DetailLine label={label}>{formatMonthDayYear(line[date], locale)}</DetailLine>
      </UiRow>
    )
  }
  if (status !== 'PENDING' && status !== 'ACTIVE') return null

  return (
    <UiRow column offset={12}>
      {status === 'PENDING' ? (
        <DetailLine label="borrow.credit-card.requested-amount">
          <MaskedText color="textGray">{formatWithCode(line.requested_borrow)}</MaskedText>
        </DetailLine>
      ) : (
        <DetailLine label="borrow.credit-card.used-amount">
          <MaskedText color={balanceIsZero(line.used.amount) ? 'textGray' : 'text'}>
            {formatAmount(line.repayment.amount)}
            <UiText font="medium" color="textGray">
              {t('borrow.credit-card.for-amount') + formatWithCode(line.borrowing_power)}
            </UiText>
          </MaskedText>
        </DetailLine>
      )}
      {collateral_assets.length > 0 && (
        <DetailLine label="borrow.credit-card.collateral-source">
          <UiRow offset={4} styleContainer={flexAlignCenter}>
            <UiAvatarGroup size="xs" maxItems={10} items={collateral_assets.map((asset) => ({ asset }))} />
            <UiText tx="borrow.credit-card.wallet" font="medium" />
          </UiRow>
        </DetailLine>
      )}
    </UiRow>
  )
}

const styles = StyleSheet.create({
  // As high as its highest neighbour, where several stand side by side.
  card: { flexGrow: 1 },
  strip: { paddingVertical: 4, paddingHorizontal: 12 },
  parts: { flexGrow: 1, gap: 16, paddingVertical: 16, paddingHorizontal: 12 },
  // Without a gap of its own.
  rest: { flexGrow: 1, marginTop: -16 },
  available: { ...tabularFigures, lineHeight: 24 },
})
