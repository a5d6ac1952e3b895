/*
 * Draws the recommended section of home: a heading with a close button above a row of cards that
 * scrolls sideways. The cards for earning and borrowing depend on whether their tabs are shown,
 * while the invitation is there in any case, so the row is not left empty. Closing sets a flag in
 * the store, which takes the whole section away, and also records it on the phone.
 */
import { ScrollView, StyleSheet, View } from 'react-native'

import { ButtonOpenCreditLine } from '@/borrow/parts/entry/ButtonOpenCreditLine'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { setRecommendedDismissedAsyncStorage } from '@/core/storage/asyncStorage'
import { ButtonStartEarning } from '@/earn/parts/ButtonStartEarning'
import { useLocale } from '@/i18n/useLocale'
import { useBorrowTabVisibility, useEarnTabVisibility } from '@/session/tabVisibility'

import { InviteCard } from './InviteCard'
import { RecommendedCard } from './RecommendedCard'
import { setRecommendedDismissed } from '../data/recommendedSectionSlice'
import { CloseButton } from '../parts/CloseButton'
import { SectionHeading } from '../parts/SectionHeading'

export function SectionRecommended() {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const dismissed = useAppSelector((state) => state.recommendedSectionStore.dismissed)
  // The hooks stand above this return because React needs the same ones to run on every render.
  if (dismissed) return null

  function close() {
    // The store goes first, so the section disappears without waiting for the write to the phone.
    dispatch(setRecommendedDismissed(true))
    void setRecommendedDismissedAsyncStorage()
  }

  return (
    <View style={styles.section} testID="home-recommended">
      <SectionHeading title="home-screen.recommended.title" inset={16}>
        <CloseButton label={t('home-screen.recommended.title')} onPress={close} />
      </SectionHeading>
      <RecommendedList />
    </View>
  )
}

/**
 * A component of its own, so that the tab visibility hooks and those of the invitation do not run
 * once the section is closed.
 */
function RecommendedList() {
  const { t } = useLocale()
  const earn = useEarnTabVisibility().shouldShowTab
  const borrow = useBorrowTabVisibility().shouldShowTab

  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
      {earn && (
        <RecommendedCard
          background="cardAqua"
          titleOffset={12}
          title={t('home-screen.recommended.earn.title')}
          text={t('home-screen.recommended.earn.text')}
          button={<ButtonStartEarning size="small" type="primary" fullWidth={false} />}
        />
      )}
      {borrow && (
        <RecommendedCard
          background="cardCoral"
          titleOffset={16}
          title={t('home-screen.recommended.borrow.title')}
          text={t('home-screen.recommended.borrow.text')}
          button={<ButtonOpenCreditLine size="small" />}
        />
      )}
      <InviteCard />
    </ScrollView>
  )
}

const styles = StyleSheet.create({ section: { gap: 16 }, cards: { gap: 8, paddingHorizontal: 8 } })
