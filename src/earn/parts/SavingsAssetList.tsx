import type { ReactNode } from 'react'

import { Preloader } from '@/ui/controls/Preloader'
import { FailureNotice } from '@/ui/feedback/FailureNotice'
import { UiRow } from '@/ui/layout/UiRow'

import { SavingsAssetRows } from './SavingsAssetRows'
import { useSavingsAssets } from '../data/savings/useSavingsAssets'

const loader = (
  <UiRow column offsetTop={24} offsetBottom={24}>
    <Preloader />
  </UiRow>
)

/** Every asset that can be saved in. */
export function SavingsAssetList({ placeholder = loader }: { placeholder?: ReactNode }) {
  const { assets, load } = useSavingsAssets()
  if (assets === undefined) return placeholder
  return assets ? <SavingsAssetRows assets={assets} /> : <FailureNotice onRetry={load} />
}
