/*
 * Shows a preloader until the assets arrive, then the rows.
 */
import { Preloader } from '@/ui/controls/Preloader'
import { UiRow } from '@/ui/layout/UiRow'

import { SavingsAssetRows } from './SavingsAssetRows'
import { useSavingsAssets } from '../data/savings/useSavingsAssets'

/** Every asset that can be saved in. */
export function SavingsAssetList() {
  const assets = useSavingsAssets()
  // An empty list counts as arrived: it ends the preloader and draws no rows.
  if (assets) return <SavingsAssetRows assets={assets} />
  return (
    <UiRow column offsetTop={24} offsetBottom={24}>
      <Preloader />
    </UiRow>
  )
}
