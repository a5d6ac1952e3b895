import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { UiText } from '../text/UiText'

interface NumberedStepProps {
  /** "1.", or what keeps its place */
  number: ReactNode
  children: ReactNode
}

/** One step of an explanation: the number in a column of its own, beside it what there is to say. */
export function NumberedStep({ number, children }: NumberedStepProps) {
  return (
    <View style={styles.step}>
      <View style={styles.number}>
        {typeof number === 'string' ? <UiText font="medium">{number}</UiText> : number}
      </View>
      <View style={styles.texts}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 8 },
  number: { width: 24 },
  texts: { flex: 1 },
})
