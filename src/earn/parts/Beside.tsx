import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** A text and its mark, on one line. */
export function Beside({ gap = 4, children }: { gap?: number; children: ReactNode }) {
  return <View style={[styles.row, { gap }]}>{children}</View>
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } })
