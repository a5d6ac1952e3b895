/*
 * Shows one fixed deposit, with its balance, its terms and, while it is active, a switch for
 * auto-renewal. The store has a single slot for the current account, so the screen compares ids
 * before using what is there. It loads on opening, polls quietly while focused, asks again on
 * return if the slot holds another account, and empties the slot when it goes.
 */
import { useEffect, useEffectEvent, useState } from 'react'

import { useFirstLoad } from '@/core/hooks/useFirstLoad'
import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { getAssetTicker } from '@/core/text/assetTicker'
import { ScreenHeader } from '@/shell/stack/ScreenHeader'
import { useFollowing } from '@/ui/controls/useFollowing'

import { FixedFacts } from './FixedFacts'
import type { FixedAccount } from '../data/savings/savingsRecords'
import { useSavingsData, useSavingsOperations } from '../data/savings/useSavingsData'
import { useAssetRecords } from '../data/useAssetRecords'
import { useReloadOnReturn } from '../data/useReloadOnReturn'
import { AutoRenewal } from '../parts/AutoRenewal'
import { BalanceHeading } from '../parts/details/DetailsHeading'
import { DetailsPage } from '../parts/details/DetailsPage'
import { useSubject } from '../stack/useSubject'

export function EarnFixedDetailsScreen() {
  const id = useSubject('id')
  // The key remounts the details for another id, so that no loaded flag or remembered account
  // passes from one deposit to the next.
  return id && <Details key={id} accountId={id} />
}

function Details({ accountId }: { accountId: string }) {
  const { currentFixedAccount, isLoadingFixedAccount, fetchFixedAccountDetails, resetCurrentFixedAccount } =
    useSavingsData()
  // The slot may still hold another deposit; its record counts as absent here and is never shown
  // under this id.
  const held = currentFixedAccount?.id === accountId ? currentFixedAccount : undefined
  // Not lost to the one that a link has opened over it.
  const [account] = useFollowing(held, held !== undefined)
  const load = () => fetchFixedAccountDetails({ accountId })
  const loaded = useFirstLoad(load)
  // Polling asks nothing until there is an account to refresh. Its failures raise no alert, since
  // what is on screen stays readable.
  usePollWhileFocused(() => account && fetchFixedAccountDetails({ accountId, withoutErrorAlert: true }), {
    fetchOnFocus: false,
  })
  // If this screen shows A and the store holds B on return, the test is false and A is loaded
  // again.
  useReloadOnReturn(({ savingsStore }) => savingsStore.currentFixedAccount?.id === accountId, load)
  useAssetRecords([account?.currency])

  // With no dependencies the cleanup waits for unmount. Run on each render, it would clear the
  // record while it is being read.
  const leave = useEffectEvent(() => resetCurrentFixedAccount())
  useEffect(() => () => leave(), [])

  return (
    <>
      <ScreenHeader
        title={account && 'earn.fixed-details.header-title'}
        titleOptions={{ asset: getAssetTicker(account?.currency) }}
      />
      <DetailsPage
        loading={!account && (!loaded || isLoadingFixedAccount)}
        failed={!account}
        onRefresh={load}
        testID="earn-fixed-details-screen"
      >
        {account && (
          <>
            <BalanceHeading
              asset={account.currency}
              caption="earn.fixed-details.your-balance"
              balance={account.principal}
            />
            <FixedFacts account={account} />
            {account.status === 'ACTIVE' && <Renewal account={account} />}
          </>
        )}
      </DetailsPage>
    </>
  )
}

function Renewal({ account }: { account: FixedAccount }) {
  const { toggleFixedAutoRenew, fetchFixedAccountDetails } = useSavingsOperations()
  // The switch shows the wish while it is under way, and then whatever the store holds.
  const [wish, setWish] = useState<boolean>()

  const change = async (autoRenew: boolean) => {
    const accountId = account.id
    setWish(autoRenew)
    await toggleFixedAutoRenew({ accountId, autoRenew })
    // Whatever came of it: if only the answer was lost, the choice has changed.
    await fetchFixedAccountDetails({ accountId, withoutErrorAlert: true })
    // Cleared only after the account has been fetched again; earlier, the switch would jump back
    // to the old value for a moment. Until then it is also disabled, so two changes cannot
    // overlap.
    setWish(undefined)
  }

  return (
    <AutoRenewal
      title="earn.fixed-details.auto-renewal.title"
      description={account.auto_renew ? 'earn.fixed-details.auto-renewal.description' : undefined}
      background="background"
      value={wish ?? account.auto_renew}
      onValueChange={(autoRenew) => void change(autoRenew)}
      disabled={wish !== undefined}
      haptic
      testID="earn-fixed-switch-auto-renewal"
    />
  )
}
