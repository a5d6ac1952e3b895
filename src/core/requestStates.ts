import type { SerializedError } from '@reduxjs/toolkit'

/** What a slice knows of its requests, by kind: whether one is under way, and how the last one failed. */
export interface RequestStates<Kind extends string> {
  loadingState: Record<Kind, boolean>
  errors: Record<Kind, SerializedError | null>
}

export function idleRequests<Kind extends string>(kinds: readonly Kind[]): RequestStates<Kind> {
  const all = <Value>(value: Value) =>
    Object.fromEntries(kinds.map((kind) => [kind, value])) as Record<Kind, Value>
  return { loadingState: all(false), errors: all(null) }
}

/** The pending, fulfilled or rejected outcome of an asynchronous action. */
export interface RequestOutcome {
  meta: { requestStatus: 'pending' | 'fulfilled' | 'rejected' }
  error?: SerializedError
}

/** For a reducer: `builder.addMatcher(isAsyncThunkAction(fetchList), (state, action) => trackRequest(state, 'list', action))`. */
export function trackRequest<Kind extends string>(
  state: RequestStates<Kind>,
  kind: NoInfer<Kind>,
  { meta, error }: RequestOutcome,
): void {
  state.loadingState[kind] = meta.requestStatus === 'pending'
  if (meta.requestStatus !== 'fulfilled') state.errors[kind] = error ?? null
}
