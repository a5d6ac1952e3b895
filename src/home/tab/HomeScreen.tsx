import { useIsFocused } from 'expo-router'
import { startTransition, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { BannerDocumentExpiry } from '@/auth/verification/BannerDocumentExpiry'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { initialize } from '@/session/authActions'
import { useTabBarBottomInset } from '@/shell/tabs/tabBarMeasures'
import { withTabScreenSafeArea } from '@/shell/tabs/withTabScreenSafeArea'
import { useError } from '@/ui/feedback/useError'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'

import { HomeSections } from './HomeSections'
import { SectionTotalBalance } from '../total-balance/SectionTotalBalance'

/** The tab lies under whatever a link has opened at launch: it neither draws nor asks until it is looked at. */
function Page() {
  const focused = useIsFocused()
  const [seen, setSeen] = useState(focused)
  if (focused && !seen) setSeen(true)
  return seen ? <Content /> : null
}

function Content() {
  const paddingBottom = useTabBarBottomInset()
  const sectionsDue = useSectionsDue()
  useVerificationRefresh()

  return (
    <UiScreenContainer testID="home-screen">
      <UiScrollViewContainer withHeaderOffset contentContainerStyle={{ paddingBottom }}>
        <UiScreenContainer.ContentRow column offset={40}>
          <View style={styles.top}>
            <SectionTotalBalance />
            <BannerDocumentExpiry surface="home" offsetTop={16} offsetLeft={8} offsetRight={8} />
          </View>
          {sectionsDue && <HomeSections />}
        </UiScreenContainer.ContentRow>
      </UiScrollViewContainer>
    </UiScreenContainer>
  )
}

/** Milliseconds that the sections wait for a total which is slow to come. */
const PATIENCE = 700

/** The sections load their code and their data only once the total is on the screen. */
function useSectionsDue(): boolean {
  const awaited = useAppSelector(
    ({ statisticsStore }) => statisticsStore.homeTotalBalanceLoading && !statisticsStore.homeTotalBalance,
  )
  const [due, setDue] = useState(false)

  useEffect(() => {
    if (due) return undefined
    let timer: ReturnType<typeof setTimeout> | undefined
    // A frame's callback runs before that frame is drawn, a timer set in it afterwards.
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => startTransition(() => setDue(true)), awaited ? PATIENCE : 0)
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
    }
  }, [awaited, due])

  return due
}

/** Verification may be decided at any time, so whoever waits for it is looked up again on every return. */
function useVerificationRefresh() {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const focused = useIsFocused()
  const status = useAppSelector((state) => state.authStore.verificationStatus)

  const refresh = useEffectEvent(() => void dispatch(initialize()).unwrap().catch(errorAlert))
  useEffect(() => {
    if (focused && status !== 'verified') refresh()
  }, [focused, status])
}

export const HomeScreen = withTabScreenSafeArea(Page)

const styles = StyleSheet.create({ top: { paddingHorizontal: 8 } })
