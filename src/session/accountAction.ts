import { createAppThunk, type ThunkTools } from '@/core/state'

import { AccountAPI } from './AccountAPI'

/** An asynchronous action around a request to the account family. */
export function accountAction<Result, Argument = void>(
  type: string,
  run: (api: AccountAPI, argument: Argument, tools: ThunkTools) => Promise<Result>,
) {
  return createAppThunk<Result, Argument>(type, async (argument, tools) =>
    run(await AccountAPI.open(tools.dispatch), argument, tools),
  )
}
