/*
 * Draws the health section of a credit line: an LTV gauge, rows of rates and values, the pledged
 * collateral and a button that leads to editing it. The view made by detailsView decides whether
 * the gauge, the risk notice and the button may appear, while the rows for optional figures depend
 * on the record itself. Nothing is fetched or kept here, so what is shown follows the line that
 * the parent passes in.
 */
import { StyleSheet, View } from 'react-native'

import { getAssetTicker } from '@/core/text/assetTicker'
import { useLocale } from '@/i18n/useLocale'
import { navigateToEditCollateralCreditLine } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { DetailLine, DetailLines } from '@/ui/display/DetailLine'
import { InfoTooltip } from '@/ui/feedback/InfoTooltip'
import { formatPercent } from '@/ui/format/formatAmount'
import { UiRow } from '@/ui/layout/UiRow'
import { UiSectionTitle } from '@/ui/lists/UiSectionTitle'
import { UiText } from '@/ui/text/UiText'
import { flex1, flexAlignCenter, flexAlignEnd } from '@/ui/theme/tokens'

import { detailsView } from './detailsView'
import type { CollateralEntry, SecuredFinancing } from '../data/creditLineRecords'
import { formatFigure } from '../parts/formatFigure'
import { BorrowAprInfo } from '../parts/ltv/BorrowAprInfo'
import { BorrowLiquidationZonesInfo } from '../parts/ltv/BorrowLiquidationZonesInfo'
import { LiquidationRiskNotice } from '../parts/ltv/LiquidationRiskNotice'
import { LtvProgress } from '../parts/ltv/LtvProgress'
import { thresholdProps } from '../parts/ltv/ltvZones'
import { MaskedText } from '../parts/MaskedText'
import { Plate } from '../parts/Plate'

/**
 * Prefix of the translation keys for this section's own labels; the tooltip texts lie under
 * borrow.tooltips and are spelled out in full.
 */
const texts = 'borrow.credit-line-details'

/** How near the line is to liquidation, and what secures it. */
export function Health({ line }: { line: SecuredFinancing }) {
  const { t } = useLocale()
  const view = detailsView(line)
  // The thresholds and the threshold value may be absent, and their rows are then left out. The
  // collateral falls back to an empty list when the record is read, so its length can be taken
  // without a check.
  const { ltv_threshold_percents: thresholds, liquidation_threshold_value, collateral } = line

  // Percentages are shown openly, whereas money goes through MaskedText. A missing APR is drawn as
  // 0 percent. The risk notice needs both view.gauge and at_liquidation_risk, which reads as false
  // when the server leaves it out. Collateral items are keyed by asset, so the list relies on
  // having one entry for an asset.
  return (
    <View>
      <UiSectionTitle title={t(`${texts}.loan-health-collateral`)} />
      <Plate>
        {view.gauge && <LtvProgress percent={line.ltv} background="white" {...thresholdProps(thresholds)} />}
        <View style={styles.content}>
          {view.gauge && line.at_liquidation_risk && <LiquidationRiskNotice />}
          <DetailLines color="inputsBorder">
            <DetailLine
              label={`${texts}.apr`}
              info={<BorrowAprInfo texts="borrow.tooltips.apr" aprTiers={line.apr_tiers} />}
            >
              <UiText font="medium" color={view.owed ? 'text' : 'textGray'}>
                {formatPercent(line.apr_percent ?? 0)}
              </UiText>
            </DetailLine>
            {thresholds && (
              <DetailLine
                label={`${texts}.liquidation-threshold`}
                info={<BorrowLiquidationZonesInfo withoutLtvZones />}
              >
                {formatPercent(thresholds.liquidation)}
              </DetailLine>
            )}
            <DetailLine label={`${texts}.total-collateral-value`}>
              <MaskedText>{formatFigure(line.collateral_value)}</MaskedText>
            </DetailLine>
            {liquidation_threshold_value && (
              <DetailLine
                label={`${texts}.liquidation-threshold-value`}
                info={
                  <InfoTooltip
                    title="borrow.tooltips.liquidation-threshold-value.title"
                    description="borrow.tooltips.liquidation-threshold-value.description"
                  />
                }
              >
                <MaskedText>{formatFigure(liquidation_threshold_value)}</MaskedText>
              </DetailLine>
            )}
            {collateral.length > 0 && (
              <UiRow column offset={12}>
                <UiText tx={`${texts}.collateral-assets`} />
                {collateral.map((entry) => (
                  <CreditLineCollateralItem key={entry.value.asset} {...entry} />
                ))}
              </UiRow>
            )}
          </DetailLines>
          {view.manage && (
            <UiButton
              fullWidth
              testID="borrow-detail-button-edit-collateral"
              onPress={() => navigateToEditCollateralCreditLine({ params: { id: line.id } })}
            >
              {t(`${texts}.edit-collateral-button`)}
            </UiButton>
          )}
        </View>
      </Plate>
    </View>
  )
}

/**
 * Gets a whole collateral entry spread into its props but draws just two of its fields; ltv and
 * borrowing_power are passed over. The equivalent is a figure whose amount may be missing, unlike
 * value, which the entry can't be read without.
 */
function CreditLineCollateralItem({ value, equivalent }: CollateralEntry) {
  // The ticker takes the free width and is held to one line, which keeps both amounts at the right
  // edge.
  return (
    <UiRow offset={12} styleContainer={flexAlignCenter}>
      <CurrencyIcon name={value.asset} size={40} />
      <UiText font="medium" uppercase numberOfLines={1} style={flex1}>
        {getAssetTicker(value.asset)}
      </UiText>
      <UiRow column offset={2} styleContainer={flexAlignEnd}>
        <MaskedText>{formatFigure(value)}</MaskedText>
        <MaskedText size={12} font="regular" color="textGray">
          {formatFigure(equivalent)}
        </MaskedText>
      </UiRow>
    </UiRow>
  )
}

/**
 * The gap of 16 separates the notice, the rows and the button. The gauge lies outside this style,
 * directly in the plate, so the padding doesn't apply to it.
 */
const styles = StyleSheet.create({
  content: { gap: 16, paddingTop: 8, paddingBottom: 16, paddingHorizontal: 12 },
})
