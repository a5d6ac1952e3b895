/*
 * Lays children in a row and wraps each in a flexible box, so that they divide the width.
 */
import { Children, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { flex1 } from '@/ui/theme/tokens'

/** Buttons that share a line. One alone fills it. */
export function EqualShares({ gap = 8, children }: { gap?: number; children: ReactNode }) {
  // A false or null child gets no box, so it leaves no hole.
  return (
    <View style={[styles.row, { gap }]}>
      {Children.map(children, (child) => child && <View style={flex1}>{child}</View>)}
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } })
