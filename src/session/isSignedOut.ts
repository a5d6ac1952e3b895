import { isAnyOf } from '@reduxjs/toolkit'

import { logout } from './authActions'
import { clear } from './authSlice'

/** Matches the end of a session, however it came. The store empties itself then (`store.ts`). */
export const isSignedOut = isAnyOf(clear, logout.fulfilled)
