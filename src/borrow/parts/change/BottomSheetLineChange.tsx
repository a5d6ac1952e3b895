import { useRef } from 'react'

import { isRefusal } from '@/core/api/isRefusal'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { random } from '@/device/random'
import type { ActionOptions } from '@/ui/feedback/useActionRunner'
import {
  BottomSheetCommonConfirmation,
  type BottomSheetCommonConfirmationProps,
  type ConfirmationForm,
} from '@/ui/sheets/BottomSheetCommonConfirmation'

interface BottomSheetLineChangeProps<Request> extends Omit<BottomSheetCommonConfirmationProps, 'onSubmit'> {
  /** Makes the body of a new attempt. */
  request: (operationId: string) => Request
  /** One of the facade's requests. */
  send: (action: { requestData: Request } & ActionOptions<unknown>) => Promise<unknown>
  withoutErrorAlert?: boolean
  /**
   * Closes the sheet, or puts another in its place: this one stays busy for good. The answer may come after the user
   * has dismissed it: `isOpen` tells.
   */
  onDone: (isOpen: () => boolean) => unknown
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
  ...confirmation
}: BottomSheetLineChangeProps<Request>) {
  const unanswered = useRef<Request>(undefined)
  const locked = useRef(false)
  const isMounted = useIsMounted()

  async function confirm(form: ConfirmationForm) {
    if (locked.current) return
    locked.current = true
    const requestData = unanswered.current ?? request(random.uuid())

    function fail(error: unknown) {
      unanswered.current = isRefusal(error) ? undefined : requestData
      locked.current = false
      form.setSubmitting(false)
      onError?.(error, isMounted)
    }

    // Not as a callback of the request: nothing that follows a change may make it look failed.
    if ((await send({ requestData, withoutErrorAlert, callbacks: { error: fail } })) !== null)
      onDone(isMounted)
  }

  return <BottomSheetCommonConfirmation {...confirmation} onSubmit={confirm} />
}
