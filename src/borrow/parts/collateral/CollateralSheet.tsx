/*
 * Lays out a sheet about one collateral asset: title, optional description, the asset's icon and
 * ticker with its LTV, then whatever the caller puts in. It holds no amount and checks nothing;
 * the field comes in as `children` and the actions as `buttons`. An info button beside the title
 * opens a further sheet that explains the asset.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { getAssetTicker } from '@/core/text/assetTicker'
import type { MessageKey } from '@/i18n/messageKey'
import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { CurrencyIcon } from '@/ui/display/CurrencyIcon'
import { Icon } from '@/ui/icons/Icon'
import { UiRow } from '@/ui/layout/UiRow'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'
import { flexAlignCenter } from '@/ui/theme/tokens'

import { BottomSheetAddCollateralInfo } from './BottomSheetAddCollateralInfo'
import type { CollateralAssetPair } from '../../data/collateralPairs'
import { SheetButtons } from '../SheetButtons'

interface CollateralSheetProps {
  /**
   * Title, description and LTV text are message keys, translated here, so callers pass no finished
   * text.
   */
  title: MessageKey
  description?: MessageKey
  asset: CollateralAssetPair
  /** Names the asset's highest LTV. */
  ltvText: MessageKey
  /**
   * Has no effect on this sheet itself: it is handed on to the explanation, which then leaves out
   * the section on the limit.
   */
  withoutTotalInfo: boolean
  /**
   * Stand below the scroll view, so they stay in reach however long the content is.
   */
  buttons: ReactNode
  children: ReactNode
}

/** The frame of a sheet that asks for an amount of one collateral asset. */
export function CollateralSheet({
  title,
  description,
  asset,
  ltvText,
  withoutTotalInfo,
  buttons,
  children,
}: CollateralSheetProps) {
  const { t } = useLocale()
  const { showBottomSheet } = useBottomSheet()
  // A pair without an LTV shows '-' as the percentage.
  const { value, ltv = '-' } = asset.collateralData

  // The explanation gets the same pair, so both sheets speak of the same figures.
  const explain = () =>
    showBottomSheet('component', {
      component: <BottomSheetAddCollateralInfo asset={asset} withoutTotalInfo={withoutTotalInfo} />,
    })

  // With a description the title keeps a gap of 8, since that text follows closely; without one
  // the gap is 24. The info button bears only an icon, so its label for screen readers names the
  // asset.
  return (
    <BottomSheetInner
      title={t(title)}
      titleOffset={description ? 8 : 24}
      titleRight={
        <UiButton
          type="secondary"
          size="small"
          circle
          haptic
          backgroundColor="transparent"
          aria-label={t('borrow.open-credit-line.add-collateral.info.title', { currency: value.asset })}
          onPress={explain}
        >
          <Icon name="info" size={22} />
        </UiButton>
      }
    >
      <BottomSheetBlurScrollView contentContainerStyle={styles.content}>
        {description && <UiText tx={description} size={12} center />}
        <View style={styles.asset}>
          <UiRow offset={8} styleContainer={flexAlignCenter}>
            <CurrencyIcon name={value.asset} />
            <UiText size={20} font="medium" uppercase>
              {getAssetTicker(value.asset)}
            </UiText>
          </UiRow>
          <UiText tx={ltvText} txOptions={{ percent: ltv }} size={12} center />
        </View>
        {children}
      </BottomSheetBlurScrollView>
      <SheetButtons>{buttons}</SheetButtons>
    </BottomSheetInner>
  )
}

const styles = StyleSheet.create({
  content: { gap: 16 },
  asset: { alignItems: 'center', gap: 8, paddingVertical: 8 },
})
