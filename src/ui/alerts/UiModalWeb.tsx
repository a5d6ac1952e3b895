import { type ReactNode, useState } from 'react'
import { Modal, Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'

import { outOfReach } from '@/device/outOfReach'
import { useTheme } from '@/ui/theme/useTheme'

import { webModalBackdrop } from './webModalBackdrop'

export interface UiModalWebProps {
  visible?: boolean
  hide?: () => void
  width?: number | 'auto'
  /** Whether a press beside the box and the way back close it. */
  withClosingOverlay?: boolean
  children?: ReactNode
}

/** The box of the web build's alerts and sheets. */
export function UiModalWeb({
  visible = false,
  hide,
  width = 414,
  withClosingOverlay = true,
  children,
}: UiModalWebProps) {
  const { colors } = useTheme()
  const window = useWindowDimensions()
  const [wanted, setWanted] = useState(visible)
  const [shown, setShown] = useState(visible)
  if (wanted !== visible) {
    setWanted(visible)
    setShown(visible)
  }

  const close = () => {
    if (!withClosingOverlay) return
    hide?.()
    setShown(false)
  }

  return (
    <Modal transparent animationType="fade" {...outOfReach(!shown)} visible={shown} onRequestClose={close}>
      <View style={[styles.backdrop, webModalBackdrop, { backgroundColor: colors.overlay }]}>
        <Pressable aria-hidden tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} />
        <View
          style={[styles.box, { width, maxWidth: window.width - 32, backgroundColor: colors.background }]}
        >
          <ScrollView>{children}</ScrollView>
        </View>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { maxHeight: '90%', margin: 16, borderRadius: 10, overflow: 'hidden' },
})
