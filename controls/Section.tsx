/*
 * Gives the samples their common frame: a heading with its content below, and a wrapping row for
 * small controls that goes inside it.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiText } from '@/ui/text/UiText'

export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <UiText uppercase color="textGray" lineHeight={14} role="heading">
        {title}
      </UiText>
      {children}
    </View>
  )
}

/** Controls side by side; what does not fit goes into the next line. */
export function Samples({ children }: { children: ReactNode }) {
  return <View style={styles.samples}>{children}</View>
}

/**
 * The gap separates the heading and children within a section; the bottom padding separates one
 * section from the next.
 */
const styles = StyleSheet.create({
  section: { gap: 12, paddingBottom: 40 },
  samples: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
})
