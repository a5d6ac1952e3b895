/*
 * Turns the shared asset list into a search screen whose field floats over the rows and has the
 * focus from the start. Searching and refreshing are left to the list, while this code supplies
 * what a tap, typing and cancelling do.
 */
import { walletSearchAssetTap, walletSearchKeyboardInput } from '@/integrations/analytics/taps'
import { navigateToAsset, navigateToBack } from '@/shell/navigation'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'

import { WalletAssetsListScreenBody } from '../asset-list/WalletAssetsListScreenBody'
import type { Asset } from '../data/assets/asset'

/** The way back from the asset leads past the search, to the screen that opened it. */
function openAsset({ code }: Asset) {
  navigateToAsset(code, undefined, true)
  walletSearchAssetTap(code)
}

/**
 * No filter is passed, so assets with small balances can be found too.
 */
export function AssetSearchScreen() {
  return (
    <UiScreenContainer testID="search-currencies-list-screen">
      <WalletAssetsListScreenBody
        withSearch
        withFloatingSearch
        searchProps={{
          visibleCancelButton: true,
          autoFocus: true,
          onChangeText: walletSearchKeyboardInput,
          onCancel: navigateToBack,
        }}
        onPressAsset={openAsset}
      />
    </UiScreenContainer>
  )
}
