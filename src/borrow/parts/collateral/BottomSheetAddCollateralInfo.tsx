/*
 * Explains one collateral asset to the user: a general description, what its LTV means and, unless
 * the caller leaves it out, the limit it would give. The figures are formatted once and handed as
 * the same set of values to the title and to each text.
 */
import { StyleSheet, View } from 'react-native'

import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { UiText } from '@/ui/text/UiText'

import type { CollateralAssetPair } from '../../data/collateralPairs'
import { formatFigure } from '../formatFigure'

interface BottomSheetAddCollateralInfoProps {
  asset: CollateralAssetPair
  /** Leaves out the limit that the asset would give. */
  withoutTotalInfo?: boolean
}

const texts = 'borrow.open-credit-line.add-collateral.info'

export function BottomSheetAddCollateralInfo({
  asset,
  withoutTotalInfo = false,
}: BottomSheetAddCollateralInfoProps) {
  const { t } = useLocale()
  // The defaults stand in for undefined: a pair without an LTV reads '-', and one without
  // borrowing power is formatted from the amount '0'.
  const { value, equivalent, ltv = '-', borrowing_power = { asset: '', amount: '0' } } = asset.collateralData
  // These keys are the names by which the messages refer to the values, so renaming one here means
  // changing the translations as well.
  const values = {
    currency: value.asset,
    value: ltv,
    'borrow-value': formatFigure(borrowing_power),
    'collateral-value': formatFigure(equivalent),
  }

  return (
    <BottomSheetInner title={t(`${texts}.title`, values)}>
      <BottomSheetBlurScrollView contentContainerStyle={styles.blocks}>
        <UiText tx={`${texts}.description`} txOptions={values} />
        <View style={styles.block}>
          <UiText tx={`${texts}.ltv.title`} txOptions={values} font="medium" />
          <UiText tx={`${texts}.ltv.description`} txOptions={values} />
        </View>
        {!withoutTotalInfo && (
          <AmpBlockView style={styles.block}>
            <UiText tx={`${texts}.total.title`} txOptions={values} font="medium" />
            <UiText tx={`${texts}.total.description`} txOptions={values} />
          </AmpBlockView>
        )}
      </BottomSheetBlurScrollView>
    </BottomSheetInner>
  )
}

const styles = StyleSheet.create({ blocks: { gap: 24, paddingBottom: 16 }, block: { gap: 4 } })
