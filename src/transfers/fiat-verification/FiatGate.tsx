/*
 * Holds back a form until the user's identity is verified and the payment partner has the user
 * registered as active. The registration is asked for at mount, with a loader meanwhile. Under
 * review, FiatVerification goes on asking and puts its verdict into the same state; a refusal or
 * error replaces the form with an error view.
 */
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { withFiatErrorParams } from '@/core/errors'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useAppDispatch } from '@/core/state'
import { Loading } from '@/ui/controls/Loading'
import { useError } from '@/ui/feedback/useError'

import { FiatVerification, type FiatVerificationProps } from './FiatVerification'
import { WalletFiatError } from './WalletFiatError'
import { fetchRegistration, type FiatVerificationState } from '../data/fiatRegistration'
import { IdentityGate } from '../parts/IdentityGate'

interface FiatGateProps extends Omit<FiatVerificationProps, 'onDecided'> {
  /** The screen's way out when a check has failed. */
  onExit: () => void
  children: ReactNode
}

/** Shows a form to users who are verified and registered with the payment partner. It asks once. */
export function FiatGate(props: FiatGateProps) {
  // The registration check sits inside the identity gate, so it cannot start before that gate
  // renders its children.
  return (
    <IdentityGate onExit={props.onExit}>
      <RegistrationGate {...props} />
    </IdentityGate>
  )
}

function RegistrationGate({ onExit, children, ...waiting }: FiatGateProps) {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const isMounted = useIsMounted()
  const whenInFront = useWhenInFront()
  const [state, setState] = useState<FiatVerificationState>()

  function check() {
    fetchRegistration(dispatch).then(setState, (error: unknown) => {
      if (isMounted()) errorAlert(withFiatErrorParams(error, waiting.paymentType), () => whenInFront(onExit))
    })
  }
  const start = useEffectEvent(check)
  // Runs at mount alone; wrapping check as an effect event keeps it out of the dependencies.
  useEffect(() => start(), [])
  // Asks again only while no state is known; an answer already received is kept, and a review has
  // its own polling.
  useMaintenanceEnd(() => state ?? check())

  if (state === undefined) return <Loading />
  if (state === 'review') return <FiatVerification {...waiting} onDecided={setState} />
  return state === 'active' ? children : <WalletFiatError kind={state} />
}
