import { Children, type ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { UiRow } from '@/ui/layout/UiRow'
import { flex1 } from '@/ui/theme/tokens'

/** Buttons side by side, in equal shares. */
export function ButtonsRow({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const buttons = Children.toArray(children)
  if (buttons.length === 0) return null
  return (
    <UiRow offset={8} styleContainer={style}>
      {buttons.map((button, index) => (
        <View key={index} style={flex1}>
          {button}
        </View>
      ))}
    </UiRow>
  )
}

/** The same at the foot of a sheet. */
export function SheetButtons({ children }: { children: ReactNode }) {
  return <ButtonsRow style={styles.foot}>{children}</ButtonsRow>
}

const styles = StyleSheet.create({ foot: { gap: 14, paddingTop: 24 } })
