import { useEffect, useEffectEvent } from 'react'

import { balanceIsZero } from '@/core/decimal'
import { isWeb } from '@/core/platform'
import { useAppSelector } from '@/core/state'
import { navigateToTfaRequired } from '@/shell/navigation'
import type { RootState } from '@/store'
import { useBottomSheet, useIsSheetOpen } from '@/ui/sheets/useBottomSheet'

import { TfaRequiredModal } from './TfaRequiredModal'

const PROMPT_DELAY = 3000

/** Who has been asked in this run of the app: nobody is asked twice in a row. */
let promptedUser: string | null = null

function holdsValue({ currenciesStore, assetsStore }: RootState): boolean {
  return (
    !balanceIsZero(currenciesStore.totalValue?.value) ||
    Object.values(assetsStore.assetsCached).some((asset) => !balanceIsZero(asset?.balance))
  )
}

/** Leads a user with money and without two-factor authentication to the page that offers it. */
export function TfaRequiredPrompt() {
  const { showBottomSheet } = useBottomSheet()
  const userId = useAppSelector((state) => state.authStore.userId)
  const unprotected = useAppSelector((state) => state.authStore.tfa === 'disabled')
  const hasValue = useAppSelector(holdsValue)
  // A new screen closes the open sheet, also one whose request is running.
  const sheetOpen = useIsSheetOpen()

  const prompt = useEffectEvent(() => {
    if (isWeb) showBottomSheet('component', { component: <TfaRequiredModal /> })
    else navigateToTfaRequired()
  })

  useEffect(() => {
    if (!userId || !unprotected || !hasValue || sheetOpen || userId === promptedUser) return undefined
    const timer = setTimeout(() => {
      promptedUser = userId
      prompt()
    }, PROMPT_DELAY)
    return () => clearTimeout(timer)
  }, [userId, unprotected, hasValue, sheetOpen])

  return null
}
