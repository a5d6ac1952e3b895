import { useNavigation } from 'expo-router'
import { useEffect, useEffectEvent, useState } from 'react'
import { View } from 'react-native'

import type { Money } from '@/core/api/readers'
import { usePageLoad } from '@/core/hooks/usePageLoad'
import { getState } from '@/core/state'
import { getAssetTicker } from '@/core/text/assetTicker'
import { useLocale } from '@/i18n/useLocale'
import { navigateToBack } from '@/shell/navigation'
import { Loading } from '@/ui/controls/Loading'
import { UiButton } from '@/ui/controls/UiButton'
import { PendingPage } from '@/ui/feedback/PendingPage'
import { useNotifications } from '@/ui/feedback/useNotifications'
import { formatAmount } from '@/ui/format/formatAmount'
import { Icon } from '@/ui/icons/Icon'
import { UiSectionTitle } from '@/ui/lists/UiSectionTitle'
import { usePullToRefresh } from '@/ui/scroll/usePullToRefresh'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { BottomSheetEditCollateral } from './BottomSheetEditCollateral'
import { type CollateralChange, findCollateral } from './collateralChange'
import type { CollateralAssetPair } from '../data/collateralPairs'
import type { SecuredFinancing } from '../data/creditLineRecords'
import { storedLine } from '../data/lineRequest'
import { useBorrowData } from '../data/useBorrowData'
import {
  BorrowCollateralListSection,
  BorrowCollateralValueSection,
} from '../parts/collateral/collateralSections'
import { BorrowPage } from '../parts/page/BorrowPage'
import { HowItWorksButton } from '../parts/page/HowItWorksButton'
import { PageScroll } from '../parts/page/PageScroll'
import { WithLineId } from '../parts/page/WithLineId'

export function EditCollateralPage() {
  return (
    <BorrowPage
      testID="borrow-edit-collateral-screen"
      title="borrow.edit-collateral.title"
      action={<HowItWorksButton />}
    >
      <WithLineId content={Content} />
    </BorrowPage>
  )
}

function Content({ id }: { id: string }) {
  const navigation = useNavigation()
  const { creditLine, assetsBorrow, fetchLendingAssets, fetchBorrowDetails, fetchBorrowAvailableCollateral } =
    useBorrowData(id)
  const load = usePageLoad(async () => (await fetchLendingAssets()) && fetchBorrowDetails({ id }))
  const [hasAddable, setHasAddable] = useState(false)
  const borrowAsset = creditLine?.used.asset.toUpperCase()

  const loadAddable = useEffectEvent((borrow_asset: string) =>
    fetchBorrowAvailableCollateral({ requestData: { borrow_asset } }).then((answer) => {
      if (answer) setHasAddable(true)
      else if (navigation.isFocused()) navigateToBack()
    }),
  )
  useEffect(() => {
    if (borrowAsset !== undefined) void loadAddable(borrowAsset)
  }, [borrowAsset])

  // After a failed load the page works with what the store holds, if that is enough.
  if (load.state === 'loading' || !creditLine || assetsBorrow.length === 0) return <PendingPage {...load} />
  return hasAddable ? <Lists line={creditLine} /> : <Loading loaderSize={34} />
}

function Lists({ line }: { line: SecuredFinancing }) {
  const { t } = useLocale()
  const navigation = useNavigation()
  const { showBottomSheet } = useBottomSheet()
  const { showNotification } = useNotifications()
  const borrow = useBorrowData(line.id)
  const [reloading, setReloading] = useState<Promise<unknown>>()

  function reload(options?: { withoutErrorAlert: boolean }) {
    const requestData = { borrow_asset: line.used.asset.toUpperCase() }
    const reloaded = borrow
      .fetchBorrowDetails({ id: line.id, ...options })
      .then((fresh) => fresh && borrow.fetchBorrowAvailableCollateral({ requestData, ...options }))
    setReloading(reloaded)
    return reloaded
  }
  const { refresh, refreshControl } = usePullToRefresh(() => reload())

  function handleSubmitCollateral(type: CollateralChange, { asset, amount }: Money) {
    showNotification(
      'success',
      t(`borrow.success-alerts.${type}-collateral`, {
        amount: formatAmount(amount),
        currency: getAssetTicker(asset),
      }),
    )
    refresh()
  }

  async function edit(type: CollateralChange, { collateralData, assetData }: CollateralAssetPair) {
    // Right after a change, the amounts and the version that the next one needs are still on their way.
    await reloading
    const entry = findCollateral(getState().borrowStore, line.id, type, collateralData.value.asset)
    if (!entry || !navigation.isFocused()) return

    showBottomSheet('component', {
      component: (
        <BottomSheetEditCollateral
          line={storedLine(line)}
          asset={{ collateralData: entry, assetData }}
          collateralType={type}
          submit={(changed) => handleSubmitCollateral(type, changed)}
          cancel={refresh}
          reload={reload}
        />
      ),
    })
  }

  const controls = (type: CollateralChange) => ({
    onPressCollateral: (pair: CollateralAssetPair) => edit(type, pair),
    leftItemComponent: (pair: CollateralAssetPair) => (
      <UiButton
        size="small"
        type="secondary"
        circle
        aria-label={`${t(`borrow.edit-collateral.${type}.title`)}: ${getAssetTicker(pair.collateralData.value.asset)}`}
        onPress={() => edit(type, pair)}
      >
        <Icon name={type === 'add' ? 'arrow-down-left' : 'arrow-up-right'} size={16} color="textGray" />
      </UiButton>
    ),
  })

  return (
    <PageScroll refreshControl={refreshControl}>
      <View>
        <UiSectionTitle title={t('borrow.edit-collateral.current-collateral')} />
        <BorrowCollateralValueSection
          totalValue={line.collateral_value}
          list={borrow.chosenAssetsCollateralInCredit}
          {...controls('withdrawal')}
        />
      </View>
      <View>
        <UiSectionTitle title={t('borrow.edit-collateral.choose-collateral')} />
        {borrow.availableAssetsCollateral.length > 0 ? (
          <BorrowCollateralListSection list={borrow.availableAssetsCollateral} {...controls('add')} />
        ) : (
          <SearchEmpty text={t('borrow.open-credit-line.low-balance.zero-balance-title')} offset={16} />
        )}
      </View>
    </PageScroll>
  )
}
