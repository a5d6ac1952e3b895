import type {
  BottomSheetBackdropProps,
  BottomSheetBackgroundProps,
  BottomSheetHandleProps,
} from '@gorhom/bottom-sheet'
import BottomSheet, { BottomSheetBackdrop, BottomSheetHandle, BottomSheetView } from '@gorhom/bottom-sheet'
import type { ReactNode, Ref } from 'react'
import { createContext, use, useImperativeHandle, useRef, useState } from 'react'
import type { ColorValue, ViewProps, ViewStyle } from 'react-native'
import { StyleSheet, View } from 'react-native'
import { Easing, useAnimatedReaction, useSharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

import { useSheetDrag } from './useSheetDrag'

// These scroll inside the sheet without dragging it along.
export { FlatList as SheetFlatList, ScrollView as SheetScrollView } from 'react-native-gesture-handler'

export interface SheetHostRef {
  open(): void
  close(): void
}

/** The view properties belong to the view that holds the content; its height is the sheet's. */
export interface SheetHostProps extends ViewProps {
  ref?: Ref<SheetHostRef>
  /** Called with 0 when the sheet is open and with -1 once it has closed, whatever closed it. */
  onPosition: (position: number) => void
  backgroundColor: ColorValue
  handleColor: ColorValue
  /** A line around the sheet, for a dark one on a dark ground. */
  borderColor?: ColorValue
  /** Fills the space behind the sheet; a press there closes it. */
  backdrop?: ReactNode
  /** Leaves horizontal swipes to the content. */
  allowHorizontalScroll?: boolean
}

/** One sheet, open from the start. */
export function SheetHost({
  ref,
  onPosition,
  backgroundColor,
  handleColor,
  borderColor,
  backdrop,
  allowHorizontalScroll = false,
  children,
  ...view
}: SheetHostProps) {
  const sheet = useRef<BottomSheet>(null)
  useImperativeHandle(ref, () => ({
    open: () => sheet.current?.snapToIndex(0),
    close: () => sheet.current?.close(),
  }))

  // On its way the content takes no touches: what is pressed then was not aimed at.
  const [steady, setSteady] = useState(false)
  const index = useSharedValue(-1)
  useAnimatedReaction(
    () => index.get() > -0.05,
    (now, before) => {
      if (now !== before) scheduleOnRN(setSteady, now)
    },
  )

  return (
    <BackdropContent value={backdrop}>
      <BottomSheet
        ref={sheet}
        enablePanDownToClose
        enableOverDrag={false}
        gestureEventsHandlersHook={useSheetDrag}
        animationConfigs={motion}
        {...unspoken}
        containerStyle={unscrollable}
        animatedIndex={index}
        onChange={(position) => position === 0 && onPosition(0)}
        // Comes also when the sheet closes before it was up, which is no change of position.
        onClose={() => onPosition(-1)}
        backgroundStyle={[
          styles.sheet,
          { backgroundColor },
          borderColor !== undefined && { borderColor, borderWidth: 1 },
        ]}
        handleIndicatorStyle={[styles.handle, { backgroundColor: handleColor }]}
        backdropComponent={Backdrop}
        backgroundComponent={Ground}
        handleComponent={Handle}
        {...(allowHorizontalScroll && { activeOffsetX: [-999, 999], activeOffsetY: [-5, 5] })}
      >
        <BottomSheetView {...view} pointerEvents={steady ? view.pointerEvents : 'none'}>
          {children}
        </BottomSheetView>
      </BottomSheet>
    </BackdropContent>
  )
}

// The library takes a component; a new one for each drawing would start its animation over.
const BackdropContent = createContext<ReactNode>(null)

function Backdrop({ style, ...props }: BottomSheetBackdropProps) {
  return (
    <BottomSheetBackdrop
      {...props}
      {...unspoken}
      accessibilityHint={emptyHint}
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      opacity={1}
      style={[style, styles.backdrop]}
    >
      {use(BackdropContent)}
    </BottomSheetBackdrop>
  )
}

/** The library calls its own parts sliders and buttons, in English. The back button closes the sheet. */
const unspoken = { accessible: false, accessibilityRole: null, accessibilityLabel: null }
/** Given none, the library makes one up. */
const emptyHint = ' '

const Ground = ({ pointerEvents, style }: BottomSheetBackgroundProps) => (
  <View pointerEvents={pointerEvents} style={style} />
)
const Handle = (props: BottomSheetHandleProps) => (
  <BottomSheetHandle {...props} {...unspoken} accessibilityHint={null} />
)

const motion = { duration: 350, easing: Easing.bezier(0.4, 0, 0.2, 1) }

// Read by browsers only: they scroll a hidden overflow to what gets the focus, and the rising sheet ends too high.
const unscrollable: ViewStyle & { overflowX: string; overflowY: string } = {
  overflowX: 'clip',
  overflowY: 'clip',
}

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  handle: { width: 36, height: 4 },
  backdrop: { backgroundColor: 'transparent' },
})
