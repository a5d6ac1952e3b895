import { keyboard } from '@/device/keyboard'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { BottomSheetAddress, type BottomSheetAddressProps } from './BottomSheetAddress'

/** Gives what opens the address book for a withdrawal form. */
export function useAddressSelector(props: BottomSheetAddressProps): () => void {
  const { showBottomSheet } = useBottomSheet()
  return () => {
    keyboard.dismiss()
    showBottomSheet('component', { component: <BottomSheetAddress {...props} /> })
  }
}
