import { joinRunning } from '@/core/joinRunning'
import { useAppDispatch } from '@/core/state'
import { terminateSession } from '@/session/accountActions'

import { TerminationSheet } from './TerminationSheet'

interface BottomSheetSessionsTerminateProps {
  id: string
  onTerminate?: () => void
}

declare module '@/ui/sheets/sheetKinds' {
  interface SheetKinds {
    sessionsTerminate: BottomSheetSessionsTerminateProps
  }
}

export function BottomSheetSessionsTerminate({ id, onTerminate }: BottomSheetSessionsTerminateProps) {
  const dispatch = useAppDispatch()
  return (
    <TerminationSheet
      texts="terminate-confirmation"
      terminate={() => joinRunning(`terminateSession/${id}`, () => dispatch(terminateSession(id)).unwrap())}
      onTerminate={onTerminate}
    />
  )
}
