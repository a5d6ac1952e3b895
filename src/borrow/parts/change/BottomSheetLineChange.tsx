import { useEffect, useEffectEvent, useRef } from 'react'

import { isRefusal } from '@/core/api/isRefusal'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useAppDispatch } from '@/core/state'
import { untilAnswered } from '@/core/untilAnswered'
import { appState } from '@/device/appState'
import { random } from '@/device/random'
import type { ActionOptions } from '@/ui/feedback/useActionRunner'
import {
  BottomSheetCommonConfirmation,
  type BottomSheetCommonConfirmationProps,
  type ConfirmationForm,
} from '@/ui/sheets/BottomSheetCommonConfirmation'
import { recheckBalances } from '@/wallet/data/finance/recheckBalances'

import { isOutdated } from './isOutdated'

export interface LineChangeOutcome {
  /**
   * Closes the sheet, or puts another in its place: this one stays busy for good. The answer may come after the user
   * has dismissed it: `isOpen` tells.
   */
  onDone: (isOpen: () => boolean) => unknown
  /** Quietly loads the line again after a failure, which may have changed it all the same. Gives null if it can't. */
  reload: () => Promise<unknown>
  /**
   * The figures no longer hold, and the line has been loaded again: puts a sheet with the new ones in this one's place,
   * or closes it.
   */
  onOutdated: (isOpen: () => boolean) => unknown
}

interface BottomSheetLineChangeProps<Request>
  extends LineChangeOutcome, Omit<BottomSheetCommonConfirmationProps, 'onSubmit'> {
  /** Makes the body of a new attempt. */
  request: (operationId: string) => Request
  /** One of the facade's requests. */
  send: (action: { requestData: Request } & ActionOptions<unknown>) => Promise<unknown>
  withoutErrorAlert?: boolean
  onError?: (error: unknown, isOpen: () => boolean) => unknown
}

/**
 * Confirms a change of a line. While it is unknown what became of an attempt, Confirm sends that same request again,
 * which the server knows by its id and doesn't carry out twice. After a refusal the next attempt is a new one.
 */
export function BottomSheetLineChange<Request>({
  request,
  send,
  withoutErrorAlert,
  onDone,
  onError,
  reload,
  onOutdated,
  ...confirmation
}: BottomSheetLineChangeProps<Request>) {
  const dispatch = useAppDispatch()
  const unanswered = useRef<Request>(undefined)
  const locked = useRef(false)
  const isMounted = useIsMounted()

  async function confirm(form: ConfirmationForm) {
    if (locked.current) return
    locked.current = true
    const requestData = unanswered.current ?? request(random.uuid())

    async function fail(error: unknown) {
      recheckBalances(dispatch, error)
      unanswered.current = isRefusal(error) ? undefined : requestData
      locked.current = false
      form.setSubmitting(false)
      onError?.(error, isMounted)
      if ((await reload()) && isOutdated(error) && isMounted()) onOutdated(isMounted)
    }

    // Not as a callback of the request: nothing that follows a change may make it look failed.
    const answer = await send({ requestData, withoutErrorAlert, callbacks: { error: fail } })
    if (answer === null) return
    recheckBalances(dispatch)
    onDone(isMounted)
  }

  // Prices have moved while the app was away. An attempt without an answer can only be repeated as it was.
  const renew = useEffectEvent(async () => {
    if (locked.current || unanswered.current) return
    // A press on Confirm is busy until the next sheet is there, and sends nothing.
    locked.current = true
    if (await untilAnswered(reload, isMounted)) onOutdated(isMounted)
    else locked.current = false
  })
  useEffect(() => appState.onChange((state) => state === 'active' && void renew()), [])

  return <BottomSheetCommonConfirmation {...confirmation} onSubmit={confirm} />
}
