import { createAsyncThunk } from '@reduxjs/toolkit'
import { useDispatch, useSelector } from 'react-redux'

import type { AppDispatch, RootState } from '@/store'

import { getError, type BaseError } from './errors'

export const useAppDispatch = useDispatch.withTypes<AppDispatch>()
export const useAppSelector = useSelector.withTypes<RootState>()

interface ThunkConfig {
  state: RootState
  dispatch: AppDispatch
  rejectValue: BaseError
}

/** What an action may use besides its argument. */
export interface ThunkTools {
  dispatch: AppDispatch
  getState: () => RootState
  /** Aborted when the dispatching screen gives the action up. */
  signal: AbortSignal
}

/**
 * An asynchronous action. Whatever it throws becomes the value it rejects with, so that `.unwrap()` throws an
 * error object with a code and a message.
 */
export function createAppThunk<Result, Argument = void>(
  type: string,
  run: (argument: Argument, tools: ThunkTools) => Result | Promise<Result>,
) {
  return createAsyncThunk<Result, Argument, ThunkConfig>(type, async (argument, tools) => {
    try {
      return await run(argument, tools)
    } catch (error) {
      return tools.rejectWithValue(getError(error))
    }
  })
}

/**
 * Makes the actions of one family of endpoints; each run gets an API object of its own. `open` is a function so that
 * the family's code is loaded with its first request, not with the store.
 */
export function apiActions<API>(open: (dispatch: AppDispatch) => Promise<API>, typePrefix = '') {
  return <Result, Argument = void>(
    type: string,
    run: (api: API, argument: Argument, tools: ThunkTools) => Promise<Result>,
  ) =>
    createAppThunk<Result, Argument>(typePrefix + type, async (argument, tools) =>
      run(await open(tools.dispatch), argument, tools),
    )
}

interface AppStore {
  dispatch: AppDispatch
  getState: () => RootState
  subscribe: (listener: () => void) => () => void
}

let connected: AppStore | undefined

/** The store hands itself in as soon as it exists. */
export function connectStore(store: AppStore): void {
  connected = store
}

function appStore(): AppStore {
  if (!connected) throw new Error('The store is not connected yet.')
  return connected
}

/** For code that runs outside screens and actions; those have their own dispatch. */
export const dispatch: AppDispatch = ((action: Parameters<AppDispatch>[0]) =>
  appStore().dispatch(action)) as AppDispatch

export function getState(): RootState {
  return appStore().getState()
}

/** Gives the function that ends the subscription. */
export function onStateChange(listener: () => void): () => void {
  return appStore().subscribe(listener)
}

export function untilState(holds: (state: RootState) => boolean): Promise<void> {
  return new Promise((resolve) => {
    const stop = onStateChange(look)
    look()
    function look() {
      if (!holds(getState())) return
      stop()
      resolve()
    }
  })
}
