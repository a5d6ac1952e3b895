import { WalletAssetsListScreenBody } from '@/wallet/asset-list/WalletAssetsListScreenBody'

import { AVAILABLE_CARD_SOURCE_ASSETS } from '../data/cardTerms'

interface FundingSourceListProps {
  /** Asset code in lower case. */
  chosen: string | undefined
  onChoose: (code: string) => void
}

/** The wallets that may fund a card, with their balances. */
export function FundingSourceList({ chosen, onChoose }: FundingSourceListProps) {
  return (
    <WalletAssetsListScreenBody
      filter={({ code }) => AVAILABLE_CARD_SOURCE_ASSETS.includes(code)}
      onPressAsset={({ code }) => onChoose(code)}
      isChosen={({ code }) => code === chosen}
      withoutPriceSection
      loadingSkeletonItemsLength={AVAILABLE_CARD_SOURCE_ASSETS.length}
      flatListProps={{ scrollEnabled: false }}
    />
  )
}
