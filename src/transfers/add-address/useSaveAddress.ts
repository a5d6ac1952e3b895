import { useRef, useState } from 'react'

import { uncovered } from '@/core/cover'
import { withFiatErrorParams } from '@/core/errors'
import { useAppDispatch } from '@/core/state'
import { navigateToAddressBookConfirmation } from '@/shell/navigation'
import { useError } from '@/ui/feedback/useError'
import { isFiatPaymentType } from '@/wallet/data/assets/gateway'

import { addWalletAddress } from '../data/addressBookActions'
import { type CreateAddressRequest } from '../data/addressBookRecords'

/** Sends a new entry. `onSaved` follows unless the server wants the authenticator code first. */
export function useSaveAddress(onSaved: () => unknown) {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const running = useRef(false)
  const [isSaving, setIsSaving] = useState(false)

  async function save(request: CreateAddressRequest) {
    if (running.current) return
    running.current = true
    setIsSaving(true)

    const outcome = await dispatch(addWalletAddress(request))
    if (!addWalletAddress.fulfilled.match(outcome)) {
      const { gate } = request
      errorAlert(isFiatPaymentType(gate) ? withFiatErrorParams(outcome.payload, gate) : outcome.payload)
    } else if (!outcome.payload.tfa_required) {
      await onSaved()
    } else if (await uncovered()) {
      // Wherever the user is by now: nothing else leads to the code that the entry waits for.
      const { tfa_required, tracking_id } = outcome.payload
      navigateToAddressBookConfirmation({ tfa_require: JSON.stringify(tfa_required), tracking_id })
    }

    running.current = false
    setIsSaving(false)
  }

  return { isSaving, save }
}
