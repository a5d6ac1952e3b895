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

/** The requests whose answer would be news, the oldest first, by what they ask about. */
export interface AwaitedAnswers {
  awaited: Partial<Record<string, string[]>>
}

export type Asked = { requestId: string }

/** For the reducer of a request's start: its answer then goes through `isNews`. */
export function ask(state: AwaitedAnswers, about: string, { requestId }: Asked): void {
  state.awaited[about] = [...(state.awaited[about] ?? []), requestId]
}

/** Takes an answer, and drops those still to come that were asked for before it: they say how things were. */
export function isNews(state: AwaitedAnswers, about: string, { requestId }: Asked): boolean {
  const awaited = state.awaited[about] ?? []
  return awaited.splice(0, awaited.indexOf(requestId) + 1).length > 0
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
