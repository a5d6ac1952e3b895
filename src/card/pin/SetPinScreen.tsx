import { useEffect, useEffectEvent, useState } from 'react'

import { usePreventScreenCapture } from '@/auth/lock/usePreventScreenCapture'
import { useFirstWait } from '@/core/hooks/useFirstWait'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useAppSelector } from '@/core/state'
import { authentication, hasActiveBiometric } from '@/session/biometrics'
import { navigateToBack, navigateToCard } from '@/shell/navigation'
import { Loading } from '@/ui/controls/Loading'

import { PinForm } from './PinForm'
import { selectHasNoCard } from '../data/cardSelectors'
import { useSelectedCardId } from '../data/useSelectedCardId'
import { AwaitingCards } from '../parts/AwaitingCards'

export function SetPinScreen() {
  usePreventScreenCapture('card-set-pin')
  const cardId = useSelectedCardId()
  const isOwner = useOwnerCheck()

  const hasNoCard = useAppSelector(selectHasNoCard)
  const whenInFront = useWhenInFront()
  const leave = useEffectEvent(() => whenInFront(() => navigateToCard({ dismiss: true })))
  useEffect(() => {
    if (hasNoCard) leave()
  }, [hasNoCard])

  // A PIN that is still on its way from an earlier opening could arrive after a new one, and replace it.
  const awaitsEarlier = useFirstWait(useAppSelector((state) => state.cardStore.loadingState.setPin))

  if (!cardId) return <AwaitingCards />
  return isOwner && !awaitsEarlier ? <PinForm key={cardId} cardId={cardId} /> : <Loading />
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
