import { useEffect, useState } from 'react'

import { usePreventScreenCapture } from '@/auth/lock/usePreventScreenCapture'
import { authentication, hasActiveBiometric } from '@/session/biometrics'
import { navigateToBack } from '@/shell/navigation'
import { Loading } from '@/ui/controls/Loading'

import { PinForm } from './PinForm'
import { useSelectedCardId } from '../data/useSelectedCardId'
import { AwaitingCards } from '../parts/AwaitingCards'

export function SetPinScreen() {
  usePreventScreenCapture('card-set-pin')
  const cardId = useSelectedCardId()
  const isOwner = useOwnerCheck()

  if (!cardId) return <AwaitingCards />
  return isOwner ? <PinForm key={cardId} cardId={cardId} /> : <Loading />
}

/** Whoever has locked the app is asked once more; who does not pass is sent back. */
function useOwnerCheck(): boolean {
  const [passed, setPassed] = useState(false)

  useEffect(() => {
    let open = true
    async function check() {
      const locked = await hasActiveBiometric()
      const isOwner = !locked || (open && (await authentication()))
      if (!open) return
      if (isOwner) setPassed(true)
      else navigateToBack()
    }
    void check()
    return () => {
      open = false
    }
  }, [])

  return passed
}
