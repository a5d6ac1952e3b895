import { Children, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { LabelGroup } from '../controls/LabelGroup'
import { flex1 } from '../theme/tokens'

/** Buttons that share a line. One alone fills it; without any there is no line. */
export function EqualShares({ gap = 8, children }: { gap?: number; children: ReactNode }) {
  if (Children.toArray(children).length === 0) return null
  return (
    <LabelGroup>
      <View style={[styles.row, { gap }]}>
        {Children.map(children, (child) => child && <View style={flex1}>{child}</View>)}
      </View>
    </LabelGroup>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } })
