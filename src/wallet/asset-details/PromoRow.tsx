/*
 * Draws an offer as one touchable row: a round mark, a title over a subtitle, and a badge. The
 * variant picks the icon, its ground and the test id, while the texts and the action come from the
 * caller. The row's height is exported too, so that a placeholder can take the same room.
 */
import { StyleSheet, View } from 'react-native'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

interface PromoRowProps {
  variant: 'loan' | 'earn'
  title: string
  subtitle: string
  badge: string
  lightBackground?: boolean
  onPress: () => void
}

/** With a title and a subtitle of one line each. */
export const ROW_HEIGHT = 78

/**
 * `as const` keeps the names literal, so that `colors[ground]` and the icon's name are checked by
 * type.
 */
const marks = {
  loan: { icon: 'borrow', ground: 'notificationBackgroundError' },
  earn: { icon: 'earn', ground: 'labelMintBg' },
} as const

export function PromoRow({ variant, title, subtitle, badge, lightBackground, onPress }: PromoRowProps) {
  const { colors } = useTheme()
  const { icon, ground } = marks[variant]

  return (
    <UiTouchable
      role="button"
      onPress={onPress}
      style={[styles.row, { backgroundColor: lightBackground ? colors.background : colors.card }]}
      testID={`asset-promo-${variant}`}
    >
      <View style={[styles.mark, { backgroundColor: colors[ground] }]}>
        {/* The ground is light in both themes. */}
        <Icon name={icon} size={20} color="notificationText" />
      </View>
      <View style={styles.texts}>
        <UiText font="medium">{title}</UiText>
        <UiText size={12} color="textGray">
          {subtitle}
        </UiText>
      </View>
      <View style={[styles.badge, { backgroundColor: colors.secondaryButton }]}>
        <UiText size={12} font="medium">
          {badge}
        </UiText>
      </View>
    </UiTouchable>
  )
}

/**
 * `ROW_HEIGHT` is not applied here. Of its 78, the row's paddings take 40 and leave 38 for the
 * texts with their gap of 2, so a change to any of these must be carried over to it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 20, paddingHorizontal: 16 },
  mark: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 2 },
  badge: { minHeight: 32, justifyContent: 'center', paddingHorizontal: 12, borderRadius: 30 },
})
