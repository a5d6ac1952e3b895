import { useEffect, useState } from 'react'

import { EAsyncStorageKey, getAsyncStorage, setAsyncStorage } from '@/core/storage/asyncStorage'

interface CookiesPermissions {
  necessary: boolean
  others: boolean
}

const onlyNecessary: CookiesPermissions = { necessary: true, others: false }

async function readPermissions(): Promise<CookiesPermissions> {
  const stored = await getAsyncStorage<Partial<CookiesPermissions>>(EAsyncStorageKey.cookiesConfig)
  if (stored?.necessary !== undefined && stored.others !== undefined) {
    return { necessary: stored.necessary, others: stored.others }
  }
  await setAsyncStorage(EAsyncStorageKey.cookiesConfig, onlyNecessary)
  return onlyNecessary
}

/** Asks at every start until the visitor has accepted. */
export function useProvideCookies() {
  const [visibleCookiesPopup, setVisible] = useState(false)

  useEffect(() => {
    void readPermissions().then(({ others }) => setVisible(!others))
  }, [])

  async function answer(permissions: CookiesPermissions) {
    await setAsyncStorage(EAsyncStorageKey.cookiesConfig, permissions)
    setVisible(false)
  }

  return {
    visibleCookiesPopup,
    acceptAllCookies: () => answer({ necessary: true, others: true }),
    declineAllCookies: () => answer(onlyNecessary),
  }
}
