import { StyleSheet, View } from 'react-native'

import { Preloader } from '@/ui/controls/Preloader'
import { UiText } from '@/ui/text/UiText'

/** A wait for the payment partner, and what it is for. */
export function Waiting({ title, paragraphs }: { title?: string; paragraphs: readonly string[] }) {
  return (
    <View aria-live="polite" style={styles.centred}>
      <Preloader size={32} />
      {title ? (
        <UiText role="heading" size={16} font="medium" center>
          {title}
        </UiText>
      ) : null}
      {paragraphs.map((paragraph) => (
        <UiText key={paragraph} center>
          {paragraph}
        </UiText>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  centred: { flex: 1, justifyContent: 'center', gap: 16, paddingHorizontal: 12 },
})
