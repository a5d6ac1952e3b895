import { isAnyOf } from '@reduxjs/toolkit'

import { logout } from './authActions'
import { clear } from './authSlice'

/**
 * Matches the end of a session, however it came. A slice that holds an account's data returns to its initial
 * state then:
 *
 *     builder.addMatcher(isSignedOut, () => initialState)
 */
export const isSignedOut = isAnyOf(clear, logout.fulfilled)
