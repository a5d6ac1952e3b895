import { GlassView } from 'expo-glass-effect'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { isGlassSupported } from '@/ui/controls/isGlassSupported'
import { UiButton } from '@/ui/controls/UiButton'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

export interface UiDialogCardProps {
  title?: string
  children?: ReactNode
  actionLabel: string
  onAction: () => void
}

/** The card of a small dialog inside the app: a title, an explanation, one button. */
export function UiDialogCard({ title, children, actionLabel, onAction }: UiDialogCardProps) {
  const { dark, colors } = useTheme()
  const glass = isGlassSupported()
  const surface = glass
    ? styles.glass
    : [
        styles.solid,
        { backgroundColor: colors.backgroundBottomSheet },
        dark && { boxShadow: `0 0 0 1px ${colors.divider}` },
      ]

  return (
    <View role="dialog" aria-modal aria-label={title} style={[styles.card, surface]}>
      {glass && (
        <GlassView
          tintColor={colors.backgroundBottomSheet}
          pointerEvents="none"
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={styles.content}>
        {title ? (
          <UiText role="heading" size={16} font="medium" center>
            {title}
          </UiText>
        ) : null}
        <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.explanation}>
          {typeof children === 'string' ? <UiText>{children}</UiText> : children}
        </ScrollView>
        <UiButton type="secondary" fullWidth onPress={onAction}>
          {actionLabel}
        </UiButton>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { minWidth: 280, maxWidth: 500, flexShrink: 1, overflow: 'hidden' },
  glass: { borderRadius: 32 },
  solid: { borderRadius: 28, elevation: 6 },
  content: { flexShrink: 1, gap: 24, padding: 24 },
  /** Keeps the button in sight when large type makes a long text higher than the screen. */
  explanation: { flexGrow: 0, flexShrink: 1 },
})
