/*
 * Draws a section's caption in small grey capitals, marked as a heading, with its own space below.
 */
import { StyleSheet } from 'react-native'

import { UiText } from '@/ui/text/UiText'

export function UiSectionTitle({ title }: { title: string }) {
  return (
    <UiText uppercase role="heading" size={14} lineHeight={14} color="textGray" style={styles.title}>
      {title}
    </UiText>
  )
}

const styles = StyleSheet.create({ title: { paddingHorizontal: 8, paddingBottom: 12 } })
