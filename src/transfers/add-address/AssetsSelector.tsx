/*
 * Shows the chosen asset in a field that opens a bottom sheet with a searchable asset list. A
 * press in that list hands the asset's code to onChange; the field itself keeps no choice, so it
 * changes only when the parent passes a new value.
 */
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { keyboard } from '@/device/keyboard'
import { SheetScrollView } from '@/device/SheetHost'
import { useLocale } from '@/i18n/useLocale'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { BOTTOM_SHEET_MAX_HEIGHT } from '@/ui/sheets/sheetMeasures'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { WalletAssetsListScreenBody } from '@/wallet/asset-list/WalletAssetsListScreenBody'
import { type Asset } from '@/wallet/data/assets/asset'

import { SelectField } from '../parts/SelectField'

/**
 * The part of the props that the field passes on to its sheet without using it.
 */
interface AssetChoice {
  onChange: (code: string) => void
  filterAssets?: (asset: Asset) => boolean
}

export function AssetsSelector({
  value,
  disabled,
  ...choice
}: AssetChoice & { value: Asset | undefined; disabled: boolean }) {
  const { t } = useLocale()
  const { showBottomSheet } = useBottomSheet()

  // The sheet's content is created at the press, with the onChange and the filter of that moment;
  // a later render of the field does not replace them.
  function choose() {
    keyboard.dismiss()
    showBottomSheet('component', { component: <BottomSheetAssets {...choice} /> })
  }

  return (
    <SelectField
      placeholder={t('asset-selector.placeholder')}
      choice={value && { iconCode: value.code, name: value.ticker }}
      disabled={disabled}
      onPress={choose}
      testID="asset-selector"
    />
  )
}

/**
 * Taken off the list's height together with the bottom inset. With an inset of 34 the list gets
 * the sheet's maximum less 90; an inset of 0 counts as 32, which makes it the maximum less 88.
 */
const TITLE_HEIGHT = 56

function BottomSheetAssets({ onChange, filterAssets }: AssetChoice) {
  const { t } = useLocale()
  const { bottom } = useSafeAreaInsets()
  // As high with one asset as with all: the sheet does not jump while the user searches.
  const height = BOTTOM_SHEET_MAX_HEIGHT - TITLE_HEIGHT - (bottom || 32)

  return (
    <BottomSheetInner title={t('asset-selector.modal.title')} titleOffset={24}>
      <View style={{ height, flexShrink: 1 }}>
        <WalletAssetsListScreenBody
          withSearch
          withoutPriceSection
          withoutBalance
          backgroundColorItem="transparent"
          filter={filterAssets}
          onPressAsset={({ code }) => onChange(code)}
          flatListProps={{ renderScrollComponent: SheetScrollView }}
        />
      </View>
    </BottomSheetInner>
  )
}
