import { useRef, useState } from 'react'

import { uncovered } from '@/core/cover'
import { withFiatErrorParams } from '@/core/errors'
import { navigateToAddressBookConfirmation } from '@/shell/navigation'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useError } from '@/ui/feedback/useError'
import { isFiatPaymentType } from '@/wallet/data/assets/gateway'

import { addWalletAddress } from '../data/addressBookActions'
import { type CreateAddressRequest } from '../data/addressBookRecords'

/** Sends a new entry. `onSaved` follows unless the server wants the authenticator code first. */
export function useSaveAddress(onSaved: () => unknown) {
  const run = useActionRunner()
  const { errorAlert } = useError()
  const running = useRef(false)
  const [isSaving, setIsSaving] = useState(false)

  async function save(request: CreateAddressRequest) {
    if (running.current) return
    running.current = true
    setIsSaving(true)

    const { gate } = request
    const answer = await run(addWalletAddress(request), (error) =>
      errorAlert(isFiatPaymentType(gate) ? withFiatErrorParams(error, gate) : error),
    )
    if (answer && !answer.tfa_required) {
      await onSaved()
    } else if (answer && (await uncovered())) {
      // Wherever the user is by now: nothing else leads to the code that the entry waits for.
      const { tfa_required, tracking_id } = answer
      navigateToAddressBookConfirmation({ tfa_require: JSON.stringify(tfa_required), tracking_id })
    }

    running.current = false
    setIsSaving(false)
  }

  return { isSaving, save }
}
