import { useState } from 'react'

import { getState, useAppDispatch, useAppSelector } from '@/core/state'
import { setStatusTFA } from '@/session/authSlice'

import { DisableTfa } from './DisableTfa'
import { SetupTfa } from './SetupTfa'
import { useSuccessAlert } from '../parts/useSuccessAlert'

export function TfaScreen() {
  const dispatch = useAppDispatch()
  const tfa = useAppSelector((state) => state.authStore.tfa)
  const successAlert = useSuccessAlert()
  // After a success the page stays what it is, under the alert and while it slides away, whatever the account says
  // by then: the setup would ask for a new secret.
  const [finishedAs, setFinishedAs] = useState<typeof tfa>()

  function finish(status: 'totp' | 'disabled') {
    setFinishedAs(getState().authStore.tfa)
    successAlert(status === 'totp' ? 'tfa.setup' : 'tfa.disable', () => dispatch(setStatusTFA(status)))
  }

  return (finishedAs === undefined ? tfa : finishedAs) === 'disabled' ? (
    <SetupTfa onEnabled={() => finish('totp')} />
  ) : (
    <DisableTfa onDisabled={() => finish('disabled')} />
  )
}
