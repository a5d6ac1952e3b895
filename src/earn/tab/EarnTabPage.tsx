/*
 * Chooses between a loading sign, the onboarding and the tabs of the earn page. `Earn` joins three
 * hooks: one knows whether the onboarding was skipped, one which tab was asked for, and one turns
 * the stored data into a view. The data is polled until the view is `content`; from then on the
 * tabs do their own loading.
 */
import { useLocalSearchParams, useNavigation } from 'expo-router'
import { useEffect, useState } from 'react'

import { useFirstLoad } from '@/core/hooks/useFirstLoad'
import { useIsInFront } from '@/core/hooks/useIsInFront'
import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { routeText } from '@/core/links/routeText'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { getZeroStateSkippedAsyncStorage } from '@/core/storage/asyncStorage'
import { useEarnTabVisibility } from '@/session/tabVisibility'
import { useRouteInactive } from '@/shell/guards'
import { withTabScreenSafeArea } from '@/shell/tabs/withTabScreenSafeArea'
import { Loading } from '@/ui/controls/Loading'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { fetchEarnTotalBalance } from '@/wallet/data/statistics/statisticsActions'

import { EarnTabs } from './EarnTabs'
import { earnView } from './earnView'
import { useSettledViewMode } from './useSettledViewMode'
import { fetchFixedAccounts, fetchFixedTariffs, fetchSavingsAccounts } from '../data/savings/savingsActions'
import { fetchStakingPositions } from '../data/staking/stakingActions'
import { useIsEarnStakingEnabled } from '../data/staking/useIsEarnStakingEnabled'
import { EarnOnboarding } from '../onboarding/EarnOnboarding'

/**
 * `Earn` is mounted only while the tab may be shown, so a hidden tab starts none of its requests.
 */
function Page() {
  const { shouldShowTab } = useEarnTabVisibility()
  const focused = useIsInFront()
  useRouteInactive(focused && !shouldShowTab)
  return <UiScreenContainer testID="earn-screen">{shouldShowTab && <Earn />}</UiScreenContainer>
}

function Earn() {
  const [skipped, skip] = useSkipped()
  const [request, requestTab] = useTabRequest()
  const view = useEarnView(skipped)

  // Both updates land in one render, so if the tabs replace the onboarding then, they start on
  // staking.
  const startStaking = () => {
    requestTab('staking')
    skip()
  }

  if (view === 'loading') return <Loading />
  if (view === 'zeroState') return <EarnOnboarding onCreateStaking={startStaking} />
  return <EarnTabs initialTab={request.tab} tabSelectionKey={request.key} />
}

/** A skip on this page lasts for this visit only. */
function useSkipped() {
  // Undefined means that storage has not answered yet, which `earnView` is told apart from a plain
  // no.
  const [skipped, setSkipped] = useState<boolean>()
  useEffect(() => {
    // A missing record counts as not skipped.
    void getZeroStateSkippedAsyncStorage().then((stored) => setSkipped(stored?.earn === true))
  }, [])
  return [skipped, () => setSkipped(true)] as const
}

/** The segment that was asked for last. Each request has a new key, so that the same one can be made again. */
function useTabRequest() {
  const focused = useIsInFront()
  const navigation = useNavigation<{ setParams: (params: { tab?: string }) => void }>()
  const tab = routeText(useLocalSearchParams().tab)
  // A parameter counts only while the page is in front; one that arrives earlier waits until then.
  const asked = focused ? tab : undefined
  const [request, setRequest] = useState<{ tab?: string; key: number }>({ key: 0 })
  const [taken, setTaken] = useState<string>()
  // The key is raised from the latest state, so two requests in a row get 1 and 2 instead of the
  // same number.
  const requestTab = (name: string) => setRequest(({ key }) => ({ tab: name, key: key + 1 }))

  // Setting state during render makes React render again at once, and `taken` keeps that from
  // looping. A link to staking gives key 1; the effect below clears the parameter, which resets
  // `taken` without a new request; the same link then gives key 2.
  if (asked !== taken) {
    setTaken(asked)
    if (asked) requestTab(asked)
  }
  useEffect(() => {
    // Without this the parameter would keep its value and a second link to the same tab would go
    // unnoticed.
    if (asked) navigation.setParams({ tab: undefined })
  }, [asked, navigation])

  return [request, requestTab] as const
}

/** Asks, without alerts, for all that decides the view. The content keeps itself fresh. */
function useEarnView(skipped: boolean | undefined) {
  const dispatch = useAppDispatch()
  const staking = useIsEarnStakingEnabled()
  const totalBalance = useAppSelector((state) => state.savingsStore.summaryTotalBalanceEq)
  const totalInterest = useAppSelector((state) => state.savingsStore.summaryTotalInterestEq)
  const totalFailed = useAppSelector((state) => state.savingsStore.errors.summary !== null)
  const stakes = useAppSelector((state) => state.stakingStore.positions)
  const tariffsLoaded = useFirstLoad(() => dispatch(fetchFixedTariffs()))
  const [stakesLoaded, setStakesLoaded] = useState(false)
  // With staking off there are no stakes to wait for. The check of `stakesLoaded` lets this update
  // during render happen once.
  if (!staking && !stakesLoaded) setStakesLoaded(true)

  // An empty list means that there are no stakes, undefined that it is not known yet. Stored
  // stakes count only after an answer.
  const positions = !staking ? [] : stakesLoaded ? stakes : undefined
  const view = useSettledViewMode(
    earnView({ skipped, totalBalance, totalInterest, totalFailed, positions, tariffsLoaded }),
  )

  usePollWhileFocused(() => {
    // The poll goes on ticking but asks for nothing once the content is shown.
    if (view === 'content') return
    void dispatch(fetchEarnTotalBalance())
    void dispatch(fetchSavingsAccounts())
    void dispatch(fetchFixedAccounts())
    // The four requests run side by side, and this one alone marks its arrival; the others are
    // followed through the store.
    if (staking) void dispatch(fetchStakingPositions()).then(() => setStakesLoaded(true))
  })

  return view
}

export const EarnTabPage = withTabScreenSafeArea(Page)
