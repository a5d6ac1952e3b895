/*
 * Lists the assets that can be withdrawn and opens the next step with the code of the one that is
 * pressed.
 */
import { useFeatureFlags } from '@/session/useFeatureFlags'
import { useRouteInactive } from '@/shell/guards'
import { navigateToAddressBookAddAddress } from '@/shell/navigation'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { WalletAssetsListScreenBody } from '@/wallet/asset-list/WalletAssetsListScreenBody'

/** The first step of a new entry: its asset. */
export function AddressAssetsScreen() {
  const { featureAddressBook, featureAddressBookForFiat } = useFeatureFlags()
  useRouteInactive(!featureAddressBook)

  // With featureAddressBookForFiat off, a withdrawable fiat asset gives true && (false || false)
  // and is left out, while a withdrawable asset that is not fiat stays in the list.
  return (
    <UiScreenContainer testID="address-book-assets-screen">
      <WalletAssetsListScreenBody
        withHeaderOffset
        withSearch
        withoutBalance
        withoutPriceSection
        description="address-book.assets-list.description"
        filter={({ withdrawalEnabled, isFiat }) =>
          withdrawalEnabled && (featureAddressBookForFiat || !isFiat)
        }
        onPressAsset={({ code }) => navigateToAddressBookAddAddress({ asset: code }, true)}
      />
    </UiScreenContainer>
  )
}
