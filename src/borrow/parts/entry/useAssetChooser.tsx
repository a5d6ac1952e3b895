import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import {
  BottomSheetChooseBorrowAsset,
  type BottomSheetChooseBorrowAssetProps,
} from './BottomSheetChooseBorrowAsset'

/** Gives the function that asks for the borrow asset. */
export function useAssetChooser(props: BottomSheetChooseBorrowAssetProps) {
  const { showBottomSheet } = useBottomSheet()
  return () => showBottomSheet('component', { component: <BottomSheetChooseBorrowAsset {...props} /> })
}
