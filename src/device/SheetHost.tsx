import type { BottomSheetBackdropProps } from '@gorhom/bottom-sheet'
import BottomSheet, { BottomSheetBackdrop, BottomSheetView } from '@gorhom/bottom-sheet'
import type { ReactNode, Ref } from 'react'
import { createContext, use, useImperativeHandle, useRef } from 'react'
import type { ColorValue, ViewProps } from 'react-native'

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

  return (
    <BackdropContent value={backdrop}>
      <BottomSheet
        ref={sheet}
        enablePanDownToClose
        onChange={onPosition}
        backgroundStyle={{ backgroundColor }}
        handleIndicatorStyle={{ backgroundColor: handleColor }}
        backdropComponent={Backdrop}
        {...(allowHorizontalScroll && { activeOffsetX: [-999, 999], activeOffsetY: [-5, 5] })}
      >
        <BottomSheetView {...view}>{children}</BottomSheetView>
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
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      opacity={1}
      style={[style, { backgroundColor: 'transparent' }]}
    >
      {use(BackdropContent)}
    </BottomSheetBackdrop>
  )
}
