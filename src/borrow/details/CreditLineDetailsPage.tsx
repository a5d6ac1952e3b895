/*
 * Shows one credit line, chosen by the id in the route. The content polls for the line and its
 * latest operations, then draws the line from the store rather than from the answer, so a change
 * that reaches the store by another way appears as well. The operations are kept in local state.
 * While no line is stored, a skeleton or a not-found notice takes its place.
 */
import { useLocalSearchParams } from 'expo-router'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { routeText } from '@/core/links/routeText'
import { getAssetTicker } from '@/core/text/assetTicker'
import { ScreenHeader } from '@/shell/stack/ScreenHeader'
import { UiSkeleton } from '@/ui/display/UiSkeleton'
import { useScreenTopOffset } from '@/ui/layout/screenOffsets'
import { UiRow } from '@/ui/layout/UiRow'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'
import { UiText } from '@/ui/text/UiText'
import { flex1, flexAlignCenter } from '@/ui/theme/tokens'

import { ButtonCloseCreditLine } from './closing/ButtonCloseCreditLine'
import { detailsView } from './detailsView'
import { Health } from './Health'
import { RecentOperations } from './RecentOperations'
import { Summary } from './Summary'
import type { SecuredFinancingOperation } from '../data/creditLineRecords'
import { useBorrowData } from '../data/useBorrowData'
import { HowItWorksButton } from '../parts/page/HowItWorksButton'

/**
 * The id serves as the key too, so a different id mounts a fresh Content: its missing flag and
 * operations don't carry over from another line.
 */
export function CreditLineDetailsPage() {
  const id = routeText(useLocalSearchParams().id)
  return (
    <UiScreenContainer testID="borrow-detail-screen">
      <UiScreenContainer.ContentRow column styleContainer={flex1}>
        {id ? <Content key={id} id={id} /> : <NotFound />}
      </UiScreenContainer.ContentRow>
    </UiScreenContainer>
  )
}

/**
 * 180,000 ms leaves three minutes between polls.
 */
const POLL_MS = 180_000
const RECENT_OPERATIONS = 5

function Content({ id }: { id: string }) {
  const { creditLine: line, fetchBorrowDetails, fetchBorrowHistory } = useBorrowData(id)
  // Matters only while no line is stored: a failed poll sets it, yet a line that is in the store
  // stays on screen. A later success clears it.
  const [missing, setMissing] = useState(false)
  const [operations, setOperations] = useState<SecuredFinancingOperation[]>()

  usePollWhileFocused(
    () => {
      // The two requests run side by side, and neither waits for the other. The runner turns a
      // failure into null, which is why no catch follows.
      void fetchBorrowDetails({ id }).then((found) => setMissing(!found))
      void fetchBorrowHistory({ requestData: { secured_financing_id: id, limit: RECENT_OPERATIONS } }).then(
        (page) => setOperations(page?.list ?? []),
      )
    },
    { intervalMs: POLL_MS },
  )

  // A line that has just been closed is gone from the store while its page slides away: it is not "not found".
  if (!line) return missing ? <NotFound /> : <DetailsSkeleton />
  const view = detailsView(line)

  return (
    <UiScrollViewContainer withHeaderOffset>
      <ScreenHeader
        title="borrow.credit-line-details.title"
        titleOptions={{ asset: getAssetTicker(line.used.asset) }}
        rightContainer={<HowItWorksButton />}
      />
      <View style={styles.sections}>
        <Summary line={line} />
        {view.figures && <Health line={line} />}
        <RecentOperations creditLineId={line.id} operations={operations} />
        {view.manage && (
          <View style={styles.close}>
            <ButtonCloseCreditLine line={line} />
          </View>
        )}
      </View>
    </UiScrollViewContainer>
  )
}

function NotFound() {
  return (
    <View style={styles.centred}>
      <ScreenHeader />
      <UiText tx="borrow.credit-line-details.credit-line-not-found" color="textGray" center />
    </View>
  )
}

function DetailsSkeleton() {
  // This view stands outside the scroll container, which is told to allow for the header. Here the
  // offset has to be added by hand, to the same 16 that the sections style has.
  const paddingTop = useScreenTopOffset() + 16
  return (
    <View style={[styles.sections, { paddingTop }]}>
      <ScreenHeader />
      <UiRow column offset={12} styleContainer={flexAlignCenter}>
        <UiSkeleton loading width={40} height={40} borderRadius={20} />
        <UiSkeleton loading width={140} height={16} />
        <UiSkeleton loading width={200} height={38} />
      </UiRow>
      <UiSkeleton loading height={340} borderRadius={16} />
      <UiRow column offset={12}>
        <UiSkeleton loading width={140} height={14} />
        <UiSkeleton loading height={240} borderRadius={16} />
      </UiRow>
    </View>
  )
}

/**
 * The negative margin narrows the gap of 40 above the close button to 24.
 */
const styles = StyleSheet.create({
  sections: { gap: 40, paddingTop: 16, paddingHorizontal: 8 },
  close: { marginTop: -16, paddingHorizontal: 8 },
  centred: { flex: 1, justifyContent: 'center', padding: 24 },
})
