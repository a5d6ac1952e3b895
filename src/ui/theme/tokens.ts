import { Dimensions, StyleSheet, type TextStyle, type ViewStyle } from 'react-native'

// Layout

export const flex1 = { flex: 1 } as const satisfies ViewStyle
export const flexGrow1 = { flexGrow: 1 } as const satisfies ViewStyle
export const flexShrink1 = { flexShrink: 1 } as const satisfies ViewStyle
export const flexRow = { flexDirection: 'row' } as const satisfies ViewStyle
export const flexColumn = { flexDirection: 'column' } as const satisfies ViewStyle
export const flexWrap = { flexWrap: 'wrap' } as const satisfies ViewStyle
export const flexAlignCenter = { alignItems: 'center' } as const satisfies ViewStyle
export const flexAlignStart = { alignItems: 'flex-start' } as const satisfies ViewStyle
export const flexAlignEnd = { alignItems: 'flex-end' } as const satisfies ViewStyle
export const flexJustifyCenter = { justifyContent: 'center' } as const satisfies ViewStyle
export const flexJustifyBetween = { justifyContent: 'space-between' } as const satisfies ViewStyle
export const flexJustifyAround = { justifyContent: 'space-around' } as const satisfies ViewStyle
export const flexJustifyEnd = { justifyContent: 'flex-end' } as const satisfies ViewStyle
export const alignSelfEnd = { alignSelf: 'flex-end' } as const satisfies ViewStyle
export const alignSelfCenter = { alignSelf: 'center' } as const satisfies ViewStyle
export const hidden = { display: 'none' } as const satisfies ViewStyle
export const textCenterFullWidth = { width: '100%', textAlign: 'center' } as const satisfies TextStyle

/** For figures in columns or that change in place; not for words and signed amounts. */
export const tabularFigures: TextStyle = { fontVariant: ['tabular-nums'] }

/** The layer under a floating header; who uses it sets the height. */
export const headerOverlayBackground = {
  position: 'absolute',
  top: 0,
  start: 0,
  end: 0,
} as const satisfies ViewStyle
export const headerOverlay = {
  ...headerOverlayBackground,
  zIndex: 1,
  // Of views that overlap Android reads the one first that begins further out, whatever their order.
  start: -1,
  paddingStart: 1,
} as const satisfies ViewStyle

export const width = StyleSheet.create({ width100p: { width: '100%' } })

// Space, in points

export const marginHorizontal4 = { marginHorizontal: 4 } as const satisfies ViewStyle
export const paddingHorizontal4 = { paddingHorizontal: 4 } as const satisfies ViewStyle
export const paddingTop6 = { paddingTop: 6 } as const satisfies ViewStyle
export const paddingVertical6 = { paddingVertical: 6 } as const satisfies ViewStyle
export const padding8 = { padding: 8 } as const satisfies ViewStyle
export const paddingHorizontal8 = { paddingHorizontal: 8 } as const satisfies ViewStyle
export const gap8 = { gap: 8 } as const satisfies ViewStyle
export const gap24 = { gap: 24 } as const satisfies ViewStyle
export const paddingHorizontal12 = { paddingHorizontal: 12 } as const satisfies ViewStyle
export const paddingHorizontal16 = { paddingHorizontal: 16 } as const satisfies ViewStyle
export const paddingVertical16 = { paddingVertical: 16 } as const satisfies ViewStyle
export const paddingTop24 = { paddingTop: 24 } as const satisfies ViewStyle
export const paddingVertical24 = { paddingVertical: 24 } as const satisfies ViewStyle
export const paddingBottom32 = { paddingBottom: 32 } as const satisfies ViewStyle
export const paddingBottom36 = { paddingBottom: 36 } as const satisfies ViewStyle
export const paddingTop64 = { paddingTop: 64 } as const satisfies ViewStyle
export const paddingTop72 = { paddingTop: 72 } as const satisfies ViewStyle

// Corners

function rounded(corners: ViewStyle) {
  return StyleSheet.create({ styles: { ...corners, overflow: 'hidden' } })
}
const top = (radius: number) => ({ borderTopLeftRadius: radius, borderTopRightRadius: radius })
const bottom = (radius: number) => ({ borderBottomLeftRadius: radius, borderBottomRightRadius: radius })

export const borderRadiusItem = rounded({ borderRadius: 8 })
export const borderRadiusNestedItem = rounded({ borderRadius: 4 })
export const borderRadiusTopItem = rounded(top(16))
export const borderRadiusBottomItem = rounded(bottom(16))
export const borderRadiusItems = rounded({ borderRadius: 16 })
export const borderRadiusCard = rounded({ borderRadius: 14 })
export const borderRadiusBackground = rounded({ borderRadius: 20 })
export const borderRadiusTopBackground = rounded(top(20))
export const borderRadiusBottomBackground = rounded(bottom(20))
export const borderRadiusButton = StyleSheet.create({ styles: { borderRadius: 30 } })

// Headers, in points

/** Gap between the status bar and a floating header */
export const FLOATING_HEADER_TOP_OFFSET = 4
export const ROUTER_HEADER_HEIGHT = 44
/** How far the blurred surface reaches below its header */
export const HEADER_SURFACE_OVERHANG = 12

// The window as the app found it at its start

export function measureScreen(window: { width: number; height: number }) {
  const screenHeight = Math.round(window.height)
  return {
    screenWidth: Math.round(window.width),
    screenHeight,
    lowHeight: screenHeight < 650,
    mediumHeight: screenHeight >= 650 && screenHeight < 680,
    highHeight: screenHeight > 830,
    tablet: screenHeight > 1023,
  }
}

export const { screenWidth, screenHeight, lowHeight, mediumHeight, highHeight, tablet } = measureScreen(
  Dimensions.get('window'),
)
