import { useAppDispatch } from '@/core/state'
import type { AppDispatch, RootState } from '@/store'

import { useError } from './useError'

export interface ActionOptions<Result> {
  /** The caller says itself what went wrong, or nothing. */
  withoutErrorAlert?: boolean
  callbacks?: {
    success?: (result: Result) => void
    error?: (error: unknown) => void
    finally?: () => void
  }
}

export type Action<Result> = (
  dispatch: AppDispatch,
  getState: () => RootState,
  extra: undefined,
) => { unwrap: () => Promise<Result> }

/** Runs the actions of a facade. A run never throws: it gives the result, or null once the failure is shown. */
export function useActionRunner() {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  return <Result>(action: Action<Result>, options: ActionOptions<Result> = {}) =>
    conclude(dispatch(action).unwrap(), options, errorAlert)
}

async function conclude<Result>(
  outcome: Promise<Result>,
  { withoutErrorAlert, callbacks }: ActionOptions<Result>,
  errorAlert: (error: unknown) => void,
): Promise<Result | null> {
  try {
    const result = await outcome
    callbacks?.success?.(result)
    return result
  } catch (error) {
    if (!withoutErrorAlert) errorAlert(error)
    callbacks?.error?.(error)
    return null
  } finally {
    callbacks?.finally?.()
  }
}
