import { useLocalSearchParams } from 'expo-router'
import type { ComponentType } from 'react'

import { routeAsset } from '@/core/links/routeText'
import { navigateToCreditLine } from '@/shell/navigation'

import { Leave } from '../page/Leave'

const backToTab = () => navigateToCreditLine({ dismiss: true })

/** For a page whose route names the borrow asset: it begins anew with another one, and leaves without any. */
export function WithBorrowAsset({ content: Content }: { content: ComponentType<{ asset: string }> }) {
  const asset = routeAsset(useLocalSearchParams().asset)
  return asset ? <Content key={asset} asset={asset} /> : <Leave to={backToTab} afterMs={300} />
}
