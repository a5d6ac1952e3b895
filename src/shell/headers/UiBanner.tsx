import type { ReactNode } from 'react'
import { Pressable, StyleSheet } from 'react-native'

import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

interface UiBannerProps {
  label?: string
  icon?: ReactNode
  numberOfLines?: number
  onPress?: () => void
  /** In place of icon and label. */
  children?: ReactNode
  testID?: string
}

/** A pill in the middle of its parent, to be pressed as a whole. */
export function UiBanner({ label, icon, numberOfLines = 1, onPress, children, testID }: UiBannerProps) {
  const { colors } = useTheme()
  return (
    <Pressable
      role="button"
      disabled={!onPress}
      onPress={onPress}
      hitSlop={6}
      testID={testID}
      style={[styles.pill, { backgroundColor: colors.bannerPillBackground }]}
    >
      {children ?? (
        <>
          {icon}
          <UiText
            size={14}
            lineHeight={20}
            color="bannerText"
            numberOfLines={numberOfLines}
            adjustsFontSizeToFit
            minimumFontScale={0.7}
            style={styles.label}
          >
            {label}
          </UiText>
        </>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    maxWidth: '100%',
    gap: 4,
    borderRadius: 40,
    paddingVertical: 6,
    paddingHorizontal: 24,
  },
  label: { flexShrink: 1 },
})
