import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import type { MessageKey } from '@/i18n/i18n'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'
import { UiText } from '@/ui/text/UiText'
import { flex1 } from '@/ui/theme/tokens'

interface SectionHeadingProps {
  title: MessageKey
  /** Space at both sides. */
  inset?: number
}

/** The title of a section of the home tab, and a control at its end. */
export function SectionHeading({ title, inset, children }: SectionHeadingProps & { children: ReactNode }) {
  return (
    <View style={[styles.line, { paddingHorizontal: inset }]}>
      <UiText tx={title} role="heading" color="textGray" lineHeight={18} uppercase style={flex1} />
      {children}
    </View>
  )
}

/** A heading that leads to the section's product. */
export function SectionLink({ title, inset, onPress }: SectionHeadingProps & { onPress: () => void }) {
  return (
    <UiTouchable
      role="link"
      hitSlop={13}
      onPress={onPress}
      style={[styles.line, { paddingHorizontal: inset }]}
    >
      <UiText tx={title} color="textGray" lineHeight={18} uppercase style={flex1} />
      <Icon name="arrow-right" size={16} color="text" />
    </UiTouchable>
  )
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', gap: 8 } })
