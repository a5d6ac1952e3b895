import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { EqualShares } from '@/ui/layout/EqualShares'

/** The buttons at the foot of a sheet. */
export function SheetButtons({ children }: { children: ReactNode }) {
  return (
    <View style={styles.foot}>
      <EqualShares gap={14}>{children}</EqualShares>
    </View>
  )
}

const styles = StyleSheet.create({ foot: { paddingTop: 24 } })
