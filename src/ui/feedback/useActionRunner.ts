import { useAppDispatch } from '@/core/state'
import type { AppDispatch, RootState } from '@/store'

import { useError } from './useError'

type Tell = (error: unknown) => unknown

/** What a facade's operations take besides their request. Who awaits the answer needs no callback but `error`. */
export interface ActionOptions<Result> {
  /** The caller says itself what went wrong, or nothing. */
  withoutErrorAlert?: boolean
  callbacks?: {
    success?: (result: Result) => void
    error?: Tell
    finally?: () => void
  }
}

export type Action<Result> = (
  dispatch: AppDispatch,
  getState: () => RootState,
  extra: undefined,
) => { unwrap: () => Promise<Result> }

/**
 * How a screen asks the server: it awaits the result of a run, or null once the failure has been told, by an alert or by
 * the function given in its place. `unwrap` is for actions, for requests that may be aborted or fail as one, and for
 * functions whose caller deals with the failure, as a list does.
 */
export function useActionRunner() {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  return <Result>(action: Action<Result>, options: ActionOptions<Result> | Tell = {}) =>
    conclude(
      dispatch(action).unwrap(),
      typeof options === 'function' ? { withoutErrorAlert: true, callbacks: { error: options } } : options,
      errorAlert,
    )
}

async function conclude<Result>(
  outcome: Promise<Result>,
  { withoutErrorAlert, callbacks }: ActionOptions<Result>,
  errorAlert: Tell,
): Promise<Result | null> {
  try {
    const result = await outcome
    callbacks?.success?.(result)
    // Where nothing is read of an answer the server may send null, which would pass for a failure here.
    return result ?? (undefined as Result)
  } catch (error) {
    if (!withoutErrorAlert) errorAlert(error)
    callbacks?.error?.(error)
    return null
  } finally {
    callbacks?.finally?.()
  }
}
