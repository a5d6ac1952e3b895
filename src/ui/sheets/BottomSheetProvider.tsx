import { useSegments } from 'expo-router'
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context'

import { isCovered, useIsCovered } from '@/core/cover'
import { onLinkOpens } from '@/core/links/keptLinks'
import { occupy } from '@/core/occupied'
import { isWeb } from '@/core/platform'
import { useAppSelector } from '@/core/state'
import { backButton } from '@/device/backButton'
import { outOfReach } from '@/device/outOfReach'
import { screenReader } from '@/device/screenReader'
import { SheetHost, type SheetHostRef } from '@/device/SheetHost'
import { lastPressed } from '@/ui/controls/useSinglePress'
import { FaultBoundary } from '@/ui/feedback/FaultBoundary'
import { useNotifications } from '@/ui/feedback/useNotifications'
import { motion } from '@/ui/theme/motion'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { AnimatedBackdropView } from './AnimatedBackdropView'
import type { SheetContents, SheetKind, SheetKinds } from './sheetKinds'
import { BOTTOM_SHEET_MAX_HEIGHT } from './sheetMeasures'
import { BottomSheetContext, type BottomSheetService, SheetOpenContext } from './useBottomSheet'
import { WebBottomSheet } from './WebBottomSheet'
import { useKeyboardState } from '../keyboard/useKeyboardState'

/** Between the status bar and the content of the highest sheet: a strip of backdrop, and the handle. */
const TOP_ROOM = 32

interface Sheet {
  /** Counts the shows: each starts its content fresh. */
  key: number
  draw: () => ReactNode
  allowHorizontalScroll: boolean
}

interface Shown {
  onClose?: () => void
  closing?: boolean
  /** The host has been told to close, and can't be relied on to turn back. */
  falling?: boolean
  /** Rises once the falling one is down. */
  next?: Sheet
  swappedAt?: number
}

function contentOf<Kind extends SheetKind>(contents: SheetContents, kind: Kind, props?: SheetKinds[Kind]) {
  // Only a kind that takes no props can be shown without them.
  return contents[kind](props as SheetKinds[Kind])
}

/** Holds the one sheet of the app: a new one takes the open one's place, a link or a change of route closes it. */
export function BottomSheetProvider({
  contents,
  children,
}: {
  contents: SheetContents
  children: ReactNode
}) {
  const { dark, colors } = useTheme()
  const { showNotification } = useNotifications()
  const { keyboardHeight } = useKeyboardState()
  const { top } = useSafeAreaInsets()
  const frame = useSafeAreaFrame()
  const [sheet, setSheet] = useState<Sheet>()
  const [closing, setClosing] = useState(false)
  // Each time the sheet comes up it is a new one: what the old one still reports then reaches nobody.
  const [turn, setTurn] = useState(0)
  // Asked for while the app is covered, it rises only afterwards.
  const [held, setHeld] = useState(false)
  const covered = useIsCovered()
  if (held && !covered) setHeld(false)
  const host = useRef<SheetHostRef>(null)
  const shows = useRef(0)
  // The host reports through functions of earlier renders: what they go by must not be state.
  const shown = useRef<Shown>(undefined)

  const showBottomSheet: BottomSheetService['showBottomSheet'] = (kind, ...[props, options]) => {
    const { concludes, onClose } = options ?? {}
    if (concludes && !concludes.isOpen()) {
      showNotification('success', concludes.title)
      onClose?.()
      return
    }
    const next = {
      key: (shows.current += 1),
      draw: () => contentOf(contents, kind, props),
      allowHorizontalScroll: options?.allowHorizontalScroll ?? false,
    }
    if (!host.current && isCovered()) setHeld(true)
    if (shown.current?.falling) {
      shown.current = { onClose, closing: true, falling: true, next }
      return
    }
    shown.current = { onClose, swappedAt: shown.current && performance.now() }
    setSheet(next)
    setClosing(false)
    host.current?.open()
  }

  const finish = () => {
    const { onClose, next } = shown.current ?? {}
    shown.current = next && { onClose }
    setSheet(next)
    setClosing(false)
    setTurn((last) => last + 1)
    if (!next) onClose?.()
  }

  const settle = (position: number) => {
    if (!shown.current) return
    const { closing: hidden, swappedAt = -Infinity } = shown.current
    if (position !== -1) {
      // Asked to close before it was laid out, the host could not follow.
      if (hidden) host.current?.close()
    } else if (!hidden && performance.now() - swappedAt < motion.sheet) {
      // Down sooner than a sheet can be: its content came when the one before was all but dragged away. It rises anew.
      setTurn((last) => last + 1)
    } else {
      finish()
    }
  }

  const hideBottomSheet = () => {
    if (!shown.current) return
    shown.current.next = undefined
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
    if (!closing || !shown.current?.closing) return
    shown.current.falling = true
    host.current?.close()
  }, [closing])

  const route = useSegments().join('/')
  const leaveRoute = useEffectEvent(() => {
    // A sheet that the new screen has just asked for is not in this render yet: it stays.
    if (sheet) hideBottomSheet()
  })
  useEffect(() => leaveRoute(), [route])
  useEffect(() => onLinkOpens(() => leaveRoute()), [])

  // At once: on its way down an account's sheet would show to whoever has signed out at the lock.
  const signedInAreaOpen = useAppSelector((state) => state.applicationStore.signedInAreaOpen)
  const leaveAccount = useEffectEvent(() => {
    if (!shown.current) return
    shown.current.next = undefined
    finish()
  })
  useEffect(() => (signedInAreaOpen ? () => leaveAccount() : undefined), [signedInAreaOpen])

  const closeOnBack = useEffectEvent(() => {
    // One that is on its way down leaves the press to the screen, and so does one that has just gone.
    const stands = shown.current !== undefined && (!shown.current.closing || shown.current.next !== undefined)
    hideBottomSheet()
    return stands
  })
  const open = sheet !== undefined && !held
  useEffect(() => (open ? backButton.onPress(() => closeOnBack()) : undefined), [open])
  const taken = sheet !== undefined
  useEffect(() => (taken ? occupy() : undefined), [taken])
  useEffect(() => {
    const opener = open && lastPressed()
    return opener ? () => screenReader.focus(opener) : undefined
  }, [open])

  const content = sheet && <FaultBoundary key={sheet.key}>{sheet.draw()}</FaultBoundary>

  return (
    <BottomSheetContext value={{ showBottomSheet, hideBottomSheet }}>
      <View collapsable={false} {...outOfReach(open && !closing)} style={flex1}>
        <SheetOpenContext value={sheet !== undefined}>{children}</SheetOpenContext>
      </View>
      {isWeb ? (
        <WebBottomSheet visible={sheet !== undefined} hide={hideBottomSheet}>
          {content}
        </WebBottomSheet>
      ) : (
        sheet &&
        !held && (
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
            testID="sheet"
            {...outOfReach(closing)}
            pointerEvents={closing || covered ? 'none' : 'auto'}
            style={{
              paddingBottom: keyboardHeight,
              maxHeight: Math.min(BOTTOM_SHEET_MAX_HEIGHT + keyboardHeight, frame.height - top - TOP_ROOM),
            }}
          >
            {content}
          </SheetHost>
        )
      )}
    </BottomSheetContext>
  )
}
