import { createContext, use } from 'react'

import type { SheetKind, SheetKinds } from './sheetKinds'

interface SheetOptions {
  /** Leaves swipes to the side to the content. */
  allowHorizontalScroll?: boolean
  /** Runs once this sheet has closed, whatever closed it, unless another one has taken its place. */
  onClose?: () => void
  /**
   * For a success: the sheet or page that it ends. Where the user has left that, they may be busy in another sheet.
   * Then this one doesn't open: its title is told in a toast, and `onClose` runs at once.
   */
  concludes?: { isOpen: () => boolean; title: string }
}

type ShowArguments<Props> = undefined extends Props
  ? [props?: Props, options?: SheetOptions]
  : [props: Props, options?: SheetOptions]

export interface BottomSheetService {
  /** Opens the sheet, or gives the open one new content. */
  showBottomSheet: <Kind extends SheetKind>(kind: Kind, ...rest: ShowArguments<SheetKinds[Kind]>) => void
  hideBottomSheet: () => void
}

export const BottomSheetContext = createContext<BottomSheetService | undefined>(undefined)

/** Apart from the service, so that only those who wait for it draw again. */
export const SheetOpenContext = createContext(false)

/** Whether a sheet is open, for what would close it by coming up on its own. */
export const useIsSheetOpen = () => use(SheetOpenContext)

export function useBottomSheet(): BottomSheetService {
  const service = use(BottomSheetContext)
  if (!service) throw new Error('useBottomSheet must be used within BottomSheetProvider')
  return service
}
