import { useEffect, useEffectEvent, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useError } from '@/ui/feedback/useError'

import { fetchWalletAddresses } from '../data/addressBookActions'

export type AddressesView = 'loading' | 'failed' | 'list'

/** The address book for a list: what is stored at once, a fresh copy when it comes, and each failure as an alert. */
export function useAddresses() {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const { addresses, hasArrived, loading, errors } = useAppSelector((state) => state.addressBookStore)

  const awaited = loading.addresses ? 'loading' : 'failed'
  const view: AddressesView = hasArrived ? 'list' : awaited

  const refresh = () => void dispatch(fetchWalletAddresses())
  const load = useEffectEvent(refresh)
  useEffect(() => load(), [])
  useMaintenanceEnd(refresh)

  // What had failed before this list was there has been told already.
  const [formerError] = useState(errors.addresses)
  const error = errors.addresses === formerError ? '' : errors.addresses
  const tell = useEffectEvent(errorAlert)
  useEffect(() => {
    if (error) tell(error)
  }, [error])

  return { addresses, view, refresh }
}
