/*
 * Draws the given assets as rows of a single card. Each row works out its best rate and its tariff
 * from the asset alone, and passes them to the deposit page when pressed.
 */
import { Fragment } from 'react'
import { View } from 'react-native'

import { getAssetTicker } from '@/core/text/assetTicker'
import { navigateToEarnDeposit } from '@/shell/navigation'
import { CurrencyItem } from '@/ui/display/CurrencyItem'
import { ListSeparatorComponent } from '@/ui/lists/ListSeparatorComponent'
import { UiText } from '@/ui/text/UiText'
import { borderRadiusItems } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { getBestRate, type CombinedSavingsAsset } from '../data/savings/savingsAssets'
import { useAssetRecords } from '../data/useAssetRecords'

/** One card of assets, each with its best rate; a row leads to a deposit. */
export function SavingsAssetRows({ assets }: { assets: CombinedSavingsAsset[] }) {
  const { colors } = useTheme()
  // Called for what it does with the currencies; nothing it returns is used here.
  useAssetRecords(assets.map(({ currency }) => currency))

  // The currency is the key, so it must not occur twice in the list. A separator goes before each
  // row but the first: three assets get two, one asset none.
  return (
    <View style={[borderRadiusItems.styles, { backgroundColor: colors.itemColor }]}>
      {assets.map((asset, index) => (
        <Fragment key={asset.currency}>
          {index > 0 && <ListSeparatorComponent color="inputsBorder" inset={12} />}
          <Row asset={asset} />
        </Fragment>
      ))}
    </View>
  )
}

function Row({ asset }: { asset: CombinedSavingsAsset }) {
  const { currency, flexTariff, fixedTariffs } = asset
  const rate = getBestRate(asset)
  // The first fixed tariff stands in for a missing flexible one. With neither, this is undefined,
  // and the row gets no press handler.
  const tariff = flexTariff ?? fixedTariffs[0]

  return (
    <CurrencyItem
      data={{ code: currency, logo: '', ticker: getAssetTicker(currency), name: currency }}
      onPress={
        tariff &&
        (() => navigateToEarnDeposit(tariff.id, fixedTariffs.length > 0 ? 'fixed' : 'flexible', rate))
      }
      leftComponentOnCenter
      offsetBetween={2}
      leftTopComponent={
        <UiText tx="earn.choose-asset.apy-label" txOptions={{ apy: rate }} font="medium" lineHeight={14} />
      }
      leftBottomComponent={<UiText tx="earn.choose-asset.apy-term" size={12} color="textGray" />}
    />
  )
}
