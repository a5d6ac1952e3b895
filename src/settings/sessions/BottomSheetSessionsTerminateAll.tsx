import { useAppDispatch } from '@/core/state'
import { terminateAllSessions } from '@/session/accountActions'

import { TerminationSheet } from './TerminationSheet'

interface BottomSheetSessionsTerminateAllProps {
  onTerminate?: () => void
}

declare module '@/ui/sheets/sheetKinds' {
  interface SheetKinds {
    sessionsTerminateAll: BottomSheetSessionsTerminateAllProps
  }
}

export function BottomSheetSessionsTerminateAll({ onTerminate }: BottomSheetSessionsTerminateAllProps) {
  const dispatch = useAppDispatch()
  return (
    <TerminationSheet
      texts="terminate-all-confirmation"
      terminate={() => dispatch(terminateAllSessions()).unwrap()}
      onTerminate={onTerminate}
    />
  )
}
