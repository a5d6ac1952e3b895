import { type ReactNode, type Ref, useImperativeHandle } from 'react'
import { Pressable, StyleSheet } from 'react-native'

import { useOwnWindow } from '@/core/hooks/useOwnWindow'
import { useLocale } from '@/i18n/useLocale'
import { UiDialogCard } from '@/ui/alerts/UiDialogCard'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { ScreenModal } from '@/ui/layout/ScreenModal'
import type { Color } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

export interface UiTooltipHandle {
  open: () => void
  close: () => void
}

export interface UiTooltipProps {
  ref?: Ref<UiTooltipHandle>
  title?: string
  /** What is explained, for a card without a title. */
  subject?: string
  /** The explanation. */
  children?: ReactNode
  /** Draws the information mark that opens the tooltip; without it only the handle does. */
  withReferenceButton?: boolean
  iconColor?: Color
  iconSize?: number
  /** Whether a press beside the card closes it. */
  overlayClose?: boolean
}

/** The back button neither closes the explanation nor leaves the screen beneath it. */
const stayOpen = () => {}

/** The explanation behind an information mark. */
export function UiTooltip({
  ref,
  title,
  subject = '',
  children,
  withReferenceButton = false,
  iconColor = 'primary',
  iconSize = 16,
  overlayClose = true,
}: UiTooltipProps) {
  const { t } = useLocale()
  const { colors } = useTheme()
  const [visible, setVisible] = useOwnWindow()

  const open = () => setVisible(true)
  const close = () => setVisible(false)
  useImperativeHandle(ref, () => ({ open, close }))

  // The mark is smaller than a fingertip.
  const reach = Math.max(0, (44 - iconSize) / 2)

  return (
    <>
      {withReferenceButton && (
        <UiTouchable
          role="button"
          aria-label={title || `${t('borrow.credit-card.buttons.details')}: ${subject}`}
          hitSlop={reach}
          onPress={open}
        >
          <Icon name="info" size={iconSize} color={iconColor} />
        </UiTouchable>
      )}
      <ScreenModal transparent animationType="fade" visible={visible} onRequestClose={stayOpen}>
        {/* Takes the presses that would otherwise reach a card in which the mark stands. */}
        <Pressable
          accessible={false}
          tabIndex={-1}
          style={[styles.backdrop, { backgroundColor: colors.overlay }]}
        >
          <Pressable
            aria-hidden
            tabIndex={-1}
            disabled={!overlayClose}
            onPress={close}
            style={StyleSheet.absoluteFill}
          />
          <UiDialogCard title={title} actionLabel={t('tooltip.ok')} onAction={close}>
            {children}
          </UiDialogCard>
        </Pressable>
      </ScreenModal>
    </>
  )
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
})
