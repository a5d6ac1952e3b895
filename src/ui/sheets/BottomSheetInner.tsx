import { type ReactNode, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { isWeb } from '@/core/platform'
import { UiText } from '@/ui/text/UiText'

import { BottomSheetTitleContext } from './BottomSheetTitleContext'
import { BOTTOM_SHEET_HORIZONTAL_PADDING } from './sheetMeasures'
import { SheetTitle } from './SheetTitle'
import { useKeyboardState } from '../keyboard/useKeyboardState'

export interface BottomSheetInnerProps {
  title?: string
  titleSize?: number
  /** At the ends of the title's row: a way back, a tooltip, an edit button. */
  titleLeft?: ReactNode
  titleRight?: ReactNode
  /** Between title and content. */
  titleOffset?: number
  withoutBottomInset?: boolean
  /** Web build only. */
  web?: { width?: number }
  children?: ReactNode
}

const TOP = isWeb ? 0 : 4

/** The frame of every sheet's content. Content higher than the sheet may be shrinks, so that lists scroll. */
export function BottomSheetInner({
  title,
  titleSize = 20,
  titleLeft,
  titleRight,
  titleOffset = 32,
  withoutBottomInset = false,
  web,
  children,
}: BottomSheetInnerProps) {
  const { bottom } = useSafeAreaInsets()
  const { keyboardHeight } = useKeyboardState()
  const window = useWindowDimensions()
  const [rowHeight, setRowHeight] = useState(0)

  const measured = Boolean(title) && rowHeight > 0
  const titleHeight = measured ? rowHeight + TOP : 0
  const titleInset = measured ? rowHeight + titleOffset + TOP : 0

  // The keyboard lies over the gesture area, and leaves little room.
  const bottomInset = keyboardHeight > 0 ? 12 : bottom || 32
  const frame = isWeb
    ? { padding: 32, width: Math.min(web?.width ?? 414, window.width - 32) }
    : { paddingTop: TOP, paddingBottom: withoutBottomInset ? 0 : bottomInset }
  const ends = titleLeft || titleRight ? styles.besideEnds : undefined

  return (
    <View style={[styles.frame, { gap: titleOffset }, frame]}>
      {title ? (
        <View
          style={[styles.title, ends]}
          onLayout={(event) => setRowHeight(event.nativeEvent.layout.height)}
        >
          <SheetTitle>
            <UiText size={titleSize} font="medium" center style={{ lineHeight: titleSize * 1.2 }}>
              {title}
            </UiText>
          </SheetTitle>
          {titleLeft ? <View style={[styles.end, styles.left]}>{titleLeft}</View> : null}
          {titleRight ? <View style={[styles.end, styles.right]}>{titleRight}</View> : null}
        </View>
      ) : null}
      <BottomSheetTitleContext value={{ titleHeight, titleInset }}>
        <View style={styles.content}>{children}</View>
      </BottomSheetTitleContext>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1, paddingHorizontal: BOTTOM_SHEET_HORIZONTAL_PADDING },
  title: { zIndex: 1, paddingTop: isWeb ? 16 : 4, paddingHorizontal: 8 },
  /** A long title must not run under what stands beside it. */
  besideEnds: { paddingHorizontal: 40 },
  end: { position: 'absolute', top: 4, bottom: 0, justifyContent: 'center' },
  left: { start: 0 },
  right: { end: 0 },
  content: { flexShrink: 1 },
})
