import { type ReactElement } from 'react'

import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { BottomSheetWhitelistingConfirmation } from './BottomSheetWhitelistingConfirmation'
import { BottomSheetWhitelistingDisable } from './BottomSheetWhitelistingDisable'
import { BottomSheetWhitelistingEnable } from './BottomSheetWhitelistingEnable'
import { BottomSheetWhitelistingSuccess } from './BottomSheetWhitelistingSuccess'
import { type WhitelistingChange } from './whitelistingChange'

/** The chain of sheets that switches whitelisting: start, codes, success. `onClose` runs once, wherever it ends. */
export function useWhitelistingFlow(onClose: () => void) {
  const { showBottomSheet } = useBottomSheet()
  const show = (component: ReactElement) => showBottomSheet('component', { component }, { onClose })

  return function start(mode: WhitelistingChange['mode']): void {
    const confirm = (period = 0) =>
      show(
        <BottomSheetWhitelistingConfirmation
          mode={mode}
          period={period}
          onBack={() => start(mode)}
          onConfirmed={() => show(<BottomSheetWhitelistingSuccess mode={mode} period={period} />)}
        />,
      )
    const FirstSheet = mode === 'enable' ? BottomSheetWhitelistingEnable : BottomSheetWhitelistingDisable
    show(<FirstSheet onStarted={confirm} />)
  }
}
