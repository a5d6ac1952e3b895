import { useState } from 'react'

import { useAppDispatch, useAppSelector } from '@/core/state'
import { setStatusTFA } from '@/session/authSlice'

import { DisableTfa } from './DisableTfa'
import { SetupTfa } from './SetupTfa'

export function TfaScreen() {
  const dispatch = useAppDispatch()
  const tfa = useAppSelector((state) => state.authStore.tfa)
  // While the page slides away it stays what it was: the setup would ask for a new secret.
  const [leftAs, setLeftAs] = useState<typeof tfa>()

  function switchTo(status: 'totp' | 'disabled') {
    setLeftAs(tfa)
    dispatch(setStatusTFA(status))
  }

  return (leftAs === undefined ? tfa : leftAs) === 'disabled' ? (
    <SetupTfa onEnabled={() => switchTo('totp')} />
  ) : (
    <DisableTfa onDisabled={() => switchTo('disabled')} />
  )
}
