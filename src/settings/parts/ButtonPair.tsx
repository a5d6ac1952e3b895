/*
 * Takes exactly two children and sets them 12 apart; each is wrapped in a flex1 view, so a longer
 * label does not widen its button.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'

import { UiRow } from '@/ui/layout/UiRow'
import { flex1 } from '@/ui/theme/tokens'

/** Two buttons side by side, of equal width. */
export function ButtonPair({ children: [first, second] }: { children: [ReactNode, ReactNode] }) {
  return (
    <UiRow offset={12}>
      <View style={flex1}>{first}</View>
      <View style={flex1}>{second}</View>
    </UiRow>
  )
}
