import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'

import { SavingsAssetList } from '../parts/SavingsAssetList'

export function EarnChooseAssetScreen() {
  return (
    <UiScreenContainer testID="earn-choose-asset-screen">
      <UiScrollViewContainer withHeaderOffset>
        <UiScreenContainer.ContentRow column offsetTop={16} offsetLeft={12} offsetRight={12}>
          <SavingsAssetList />
        </UiScreenContainer.ContentRow>
      </UiScrollViewContainer>
    </UiScreenContainer>
  )
}
