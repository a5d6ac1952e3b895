/*
 * Requests the data of a card when the sheet opens and turns the answer into a view to draw. An
 * answer is either an address to show or an encrypted number and code, decrypted here with the key
 * made for this request. Failures end in closing the sheet, directly or after an alert.
 */
import { useEffect, useEffectEvent, useState } from 'react'

import { UnknownError } from '@/core/errors'
import { useAppDispatch } from '@/core/state'
import type { AppDispatch } from '@/store'
import { errorPresentation } from '@/ui/feedback/errorPresentation'
import { useError } from '@/ui/feedback/useError'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { revealCard } from '../data/cardActions'
import { isUrlResponse } from '../data/cardRecords'
import { decryptCardSecret, generateSessionId } from '../data/cardSecret'

export type Reveal =
  | { view: 'busy' | 'nothing' }
  | { view: 'lines'; number: string; code: string }
  | { view: 'page'; address: string }

/**
 * Only the session id is sent; the key stays in this call and is gone when it returns.
 */
async function reveal(dispatch: AppDispatch, card_id: string): Promise<Reveal> {
  const { secretKey, sessionId } = generateSessionId()
  const answer = await dispatch(revealCard({ card_id, session_id: sessionId })).unwrap()
  if (isUrlResponse(answer)) {
    return answer.access_url ? { view: 'page', address: answer.access_url } : { view: 'nothing' }
  }
  const { encrypted_pan: pan, encrypted_cvc: cvc } = answer
  const number = decryptCardSecret(pan.data, pan.iv, secretKey)
  const code = decryptCardSecret(cvc.data, cvc.iv, secretKey)
  // The number decides: an empty code still gives lines, just without its own.
  return number ? { view: 'lines', number, code } : { view: 'nothing' }
}

/** Asks once for what is printed on a card. It is held here and nowhere else, and so goes with the sheet. */
export function useReveal(cardId: string): Reveal {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const { hideBottomSheet } = useBottomSheet()
  const [revealed, setRevealed] = useState<Reveal>({ view: 'busy' })

  const fail = useEffectEvent((error: unknown) => {
    // Takes the loader away before the alert appears.
    setRevealed({ view: 'nothing' })
    const { kind } = errorPresentation(error)
    // A silent error brings no alert whose answer could close the sheet, so it is closed here.
    if (kind === 'silent') hideBottomSheet()
    // Only the alert of one of our errors tells when it has been answered.
    else errorAlert(kind === 'unknown' ? new UnknownError() : error, hideBottomSheet)
  })

  useEffect(() => {
    // Cleared on unmount or for another card, so that a late answer is neither stored nor
    // reported.
    let open = true
    reveal(dispatch, cardId).then(
      (result) => open && setRevealed(result),
      (error: unknown) => open && fail(error),
    )
    return () => {
      open = false
    }
  }, [dispatch, cardId])

  return revealed
}
