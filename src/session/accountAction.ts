import { apiActions } from '@/core/state'

import { AccountAPI } from './AccountAPI'

/** An asynchronous action around a request to the account family. */
export const accountAction = apiActions((dispatch) => AccountAPI.open(dispatch))
