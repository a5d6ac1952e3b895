import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { BorrowListSection } from '@/borrow/parts/list/BorrowListSection'
import { useBorrowTabVisibility } from '@/session/tabVisibility'
import { navigateToCreditLine } from '@/shell/navigation'

import { CreditLineZeroState } from './CreditLineZeroState'
import { SectionLink } from '../parts/SectionHeading'

export function SectionCreditLine() {
  const { shouldShowTab } = useBorrowTabVisibility()
  const [isEmpty, setIsEmpty] = useState(false)
  if (!shouldShowTab) return null

  // The frame is only a style: in a view of its own the list would be mounted, and loaded, anew.
  return (
    <View style={[styles.section, isEmpty && styles.framed]} testID="home-credit-line">
      <SectionLink
        title="home-screen.credit-line.title"
        inset={isEmpty ? 8 : 16}
        onPress={() => navigateToCreditLine()}
      />
      <BorrowListSection
        embedded
        horizontal
        horizontalPeek={56}
        backgroundCards="white"
        zeroState={<CreditLineZeroState />}
        onEmptyChange={setIsEmpty}
      />
    </View>
  )
}

const styles = StyleSheet.create({ section: { gap: 12 }, framed: { marginHorizontal: 8, paddingTop: 24 } })
