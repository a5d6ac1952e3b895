import { createContext, use, type ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

const InsideSafeArea = createContext(false)

/** Keeps clear of the insets at both sides, once however deeply these boxes are nested. */
export function HorizontalSafeArea({
  children,
  style,
}: {
  children: ReactNode
  style?: StyleProp<ViewStyle>
}) {
  const { left, right } = useSafeAreaInsets()
  const nested = use(InsideSafeArea)
  return (
    <InsideSafeArea value>
      <View style={[style, !nested && { paddingLeft: left, paddingRight: right }]}>{children}</View>
    </InsideSafeArea>
  )
}
