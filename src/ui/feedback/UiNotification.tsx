import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import type { IconName } from '@/ui/icons/icons'
import { UiText } from '@/ui/text/UiText'
import type { ColorRole } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

export type NotificationType = 'success' | 'error' | 'warning' | 'info' | 'info-alt'

export interface UiNotificationProps {
  type?: NotificationType
  /** Shown when there are no `children`. */
  message?: string
  children?: ReactNode
  /** Replaces the mark of the type. */
  icon?: ReactNode
  onPress?: () => void
  offsetVertical?: number
  offsetHorizontal?: number
  /** Between icon and text. */
  offsetIcon?: number
  /** Centres icon and text on each other; otherwise the icon stands beside the first line. */
  alignCenter?: boolean
  testID?: string
}

interface Look {
  mark: IconName
  accent: ColorRole
  background: ColorRole
  text: ColorRole
}

const looks: Readonly<Record<NotificationType, Look>> = {
  success: {
    mark: 'circle-check',
    accent: 'notificationIconSuccess',
    background: 'notificationBackgroundSuccess',
    text: 'notificationText',
  },
  error: {
    mark: 'circle-x',
    accent: 'notificationIconError',
    background: 'notificationBackgroundError',
    text: 'notificationText',
  },
  warning: {
    mark: 'triangle-alert',
    accent: 'notificationIconWarning',
    background: 'notificationBackgroundWarning',
    text: 'notificationText',
  },
  info: {
    mark: 'info-filled',
    accent: 'notificationIconInfo',
    background: 'notificationBackgroundInfo',
    text: 'notificationTextInfo',
  },
  'info-alt': {
    mark: 'info-filled',
    accent: 'notificationIconInfo',
    background: 'notificationBackgroundInfoAlt',
    text: 'notificationTextAlt',
  },
}

/** A toast, or a notice inside a screen or a sheet. */
export function UiNotification({
  type = 'info',
  message,
  children,
  icon,
  onPress,
  offsetVertical = 8,
  offsetHorizontal = 12,
  offsetIcon = 8,
  alignCenter = false,
  testID,
}: UiNotificationProps) {
  const { colors } = useTheme()
  const { mark, accent, background, text } = looks[type]

  return (
    <UiTouchable
      role="button"
      onPress={onPress}
      testID={testID}
      style={[
        styles.box,
        {
          alignItems: alignCenter ? 'center' : 'flex-start',
          gap: offsetIcon,
          paddingVertical: offsetVertical,
          paddingHorizontal: offsetHorizontal,
          borderColor: colors[accent],
          backgroundColor: colors[background],
        },
      ]}
    >
      <View style={styles.mark}>{icon ?? <Icon name={mark} size={16} color={accent} />}</View>
      <View style={styles.text}>
        {children ?? (
          <UiText lines="no-widow" color={text}>
            {message}
          </UiText>
        )}
      </View>
    </UiTouchable>
  )
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', borderWidth: 0.5, borderRadius: 8 },
  mark: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  /** Brings the first line to the middle of the mark. */
  text: { flex: 1, alignSelf: 'center', paddingVertical: 2.2 },
})
