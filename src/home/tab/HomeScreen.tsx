import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { BannerDocumentExpiry } from '@/auth/verification/BannerDocumentExpiry'
import { useIsInFront } from '@/core/hooks/useIsInFront'
import { useAppSelector } from '@/core/state'
import { initialize } from '@/session/authActions'
import { useTabBarBottomInset } from '@/shell/tabs/tabBarMeasures'
import { withTabScreenSafeArea } from '@/shell/tabs/withTabScreenSafeArea'
import type { RootState } from '@/store'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'

import { HomeSections } from './HomeSections'
import { OnceAnswered } from './OnceAnswered'
import { SectionTotalBalance } from '../total-balance/SectionTotalBalance'

/** The tab lies under whatever a link has opened at launch: it neither draws nor asks until it is looked at. */
function Page() {
  const focused = useIsInFront()
  const [seen, setSeen] = useState(focused)
  if (focused && !seen) setSeen(true)
  return seen ? <Content /> : null
}

function Content() {
  const paddingBottom = useTabBarBottomInset()
  useVerificationRefresh()

  return (
    <UiScreenContainer testID="home-screen">
      <UiScrollViewContainer withHeaderOffset contentContainerStyle={{ paddingBottom }}>
        <UiScreenContainer.ContentRow column offset={40}>
          <View style={styles.top}>
            <SectionTotalBalance />
            <BannerDocumentExpiry surface="home" offsetTop={16} offsetLeft={8} offsetRight={8} />
          </View>
          <OnceAnswered isAwaited={isTotalAwaited}>
            <Sections />
          </OnceAnswered>
        </UiScreenContainer.ContentRow>
      </UiScrollViewContainer>
    </UiScreenContainer>
  )
}

const isTotalAwaited = ({ statisticsStore }: RootState) =>
  statisticsStore.homeTotalBalanceLoading && !statisticsStore.homeTotalBalance

/** Naming a component loads its module, so the sections are named only when they are drawn. */
function Sections() {
  return <HomeSections />
}

/** Verification may be decided at any time, so whoever waits for it is looked up again on every return. */
function useVerificationRefresh() {
  const run = useActionRunner()
  const focused = useIsInFront()
  const status = useAppSelector((state) => state.authStore.verificationStatus)

  const refresh = useEffectEvent(() => void run(initialize()))
  useEffect(() => {
    if (focused && status !== 'verified') refresh()
  }, [focused, status])
}

export const HomeScreen = withTabScreenSafeArea(Page)

const styles = StyleSheet.create({ top: { paddingHorizontal: 8 } })
