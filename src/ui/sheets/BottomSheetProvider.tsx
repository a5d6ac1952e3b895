import { useSegments } from 'expo-router'
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { View } from 'react-native'

import { isWeb } from '@/core/platform'
import { backButton } from '@/device/backButton'
import { SheetHost, type SheetHostRef } from '@/device/SheetHost'
import { motion } from '@/ui/theme/motion'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { AnimatedBackdropView } from './AnimatedBackdropView'
import { BottomSheetSelectMenu } from './BottomSheetSelectMenu'
import { BottomSheetSelector } from './BottomSheetSelector'
import { BOTTOM_SHEET_MAX_HEIGHT } from './sheetMeasures'
import { registerSheet, sheetContent } from './sheetRegistry'
import { BottomSheetContext, type BottomSheetService } from './useBottomSheet'
import { WebBottomSheet } from './WebBottomSheet'

registerSheet('component', ({ component }) => (typeof component === 'function' ? component() : component))
registerSheet('selector', (props) => <BottomSheetSelector {...props} />)
registerSheet('selectMenu', (props) => <BottomSheetSelectMenu {...props} />)

interface Sheet {
  kind: string
  props: unknown
  allowHorizontalScroll: boolean
}

/** Holds the one sheet of the app: a new one takes the open one's place, a change of route closes it. */
export function BottomSheetProvider({ children }: { children: ReactNode }) {
  const { dark, colors } = useTheme()
  const [sheet, setSheet] = useState<Sheet>()
  const [closing, setClosing] = useState(false)
  // Each time the sheet comes up it is a new one: what the old one still reports then reaches nobody.
  const [turn, setTurn] = useState(0)
  const host = useRef<SheetHostRef>(null)
  // The host reports through functions of earlier renders: what they go by must not be state.
  const shown = useRef<{ onClose?: () => void; closing?: boolean; swappedAt?: number }>(undefined)

  const showBottomSheet: BottomSheetService['showBottomSheet'] = (kind, ...[props, options]) => {
    if (!sheetContent(kind)) return
    shown.current = { onClose: options?.onClose, swappedAt: shown.current && performance.now() }
    setSheet({ kind, props, allowHorizontalScroll: options?.allowHorizontalScroll ?? false })
    setClosing(false)
    host.current?.open()
  }

  const finish = () => {
    const onClose = shown.current?.onClose
    shown.current = undefined
    setSheet(undefined)
    setClosing(false)
    setTurn((last) => last + 1)
    onClose?.()
  }

  const settle = (position: number) => {
    if (!shown.current) return
    const { closing: hidden, swappedAt = -Infinity } = shown.current
    if (position !== -1) {
      // Asked to close before it was laid out, the host could not follow.
      if (hidden) host.current?.close()
    } else if (!hidden && performance.now() - swappedAt < motion.sheet) {
      // Down sooner than a sheet can be: its content came when the one before was all but closed. It rises anew.
      setTurn((last) => last + 1)
    } else {
      finish()
    }
  }

  const hideBottomSheet = () => {
    if (!shown.current) return
    if (!host.current) {
      // Nothing is drawn yet, or the page draws it: there is no way down to wait for.
      finish()
      return
    }
    shown.current.closing = true
    setClosing(true)
    setSheet((current) => current && { ...current, allowHorizontalScroll: false })
  }
  // Not before it is drawn: a sheet that is shown in the same breath takes the place of the hidden one.
  useEffect(() => {
    if (closing) host.current?.close()
  }, [closing])

  const route = useSegments().join('/')
  const leaveRoute = useEffectEvent(() => {
    // A sheet that the new screen has just asked for is not in this render yet: it stays.
    if (sheet) hideBottomSheet()
  })
  useEffect(() => leaveRoute(), [route])

  const closeOnBack = useEffectEvent(() => {
    hideBottomSheet()
    return true
  })
  const open = sheet !== undefined
  useEffect(() => (open ? backButton.onPress(() => closeOnBack()) : undefined), [open])

  const content = sheet && sheetContent(sheet.kind)?.(sheet.props as never)

  return (
    <BottomSheetContext value={{ showBottomSheet, hideBottomSheet }}>
      <View
        collapsable={false}
        importantForAccessibility={open ? 'no-hide-descendants' : 'auto'}
        style={flex1}
      >
        {children}
      </View>
      {isWeb ? (
        <WebBottomSheet visible={sheet !== undefined} hide={hideBottomSheet}>
          {content}
        </WebBottomSheet>
      ) : (
        sheet && (
          <SheetHost
            key={turn}
            ref={host}
            onPosition={settle}
            backgroundColor={colors.backgroundBottomSheet}
            handleColor={colors.indicatorBottomSheet}
            // Black on dimmed black needs an edge.
            borderColor={dark ? colors.divider : undefined}
            allowHorizontalScroll={sheet.allowHorizontalScroll}
            backdrop={<AnimatedBackdropView isVisible />}
            pointerEvents={closing ? 'none' : 'auto'}
            style={{ maxHeight: BOTTOM_SHEET_MAX_HEIGHT }}
          >
            {content}
          </SheetHost>
        )
      )}
    </BottomSheetContext>
  )
}
