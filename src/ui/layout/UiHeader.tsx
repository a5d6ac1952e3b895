/*
 * Sets three slots side by side within the content column: the outer two are as wide as what they
 * hold, and the centre takes the rest.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { contentColumn } from './contentWidth'
import { UiRow } from './UiRow'

interface UiHeaderProps {
  leftContainer?: ReactNode
  centerContainer?: ReactNode
  rightContainer?: ReactNode
  offsetLeftContainer?: number
  offsetRightContainer?: number
}

export function UiHeader({
  leftContainer,
  centerContainer,
  rightContainer,
  offsetLeftContainer = 8,
  offsetRightContainer = 8,
}: UiHeaderProps) {
  return (
    <UiRow
      offsetTop={4}
      offsetBottom={4}
      offsetLeft={offsetLeftContainer}
      offsetRight={offsetRightContainer}
      offset={8}
      styleContainer={styles.header}
    >
      <View style={styles.side}>{leftContainer}</View>
      <View style={styles.center}>{centerContainer}</View>
      <View style={styles.side}>{rightContainer}</View>
    </UiRow>
  )
}

/**
 * The side slots are drawn even when empty and keep 32 points, so a small button on one side does
 * not push the centre off the middle. A side wider than that does shift it.
 */
const styles = StyleSheet.create({
  header: {
    ...contentColumn,
    alignItems: 'center',
  },
  side: { minWidth: 32, minHeight: 32, alignItems: 'center', justifyContent: 'center' },
  center: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
