import { StyleSheet } from 'react-native'

import { UiText } from '@/ui/text/UiText'

import { LINE_GAP, LINE_HEIGHT } from './quoteLines'
import { useQuoteProblem } from './useQuoteCycle'
import type { QuoteCycle } from '../quote/quoteCycle'

/** Says why there is nothing to confirm. It stands by the button, where the keyboard never covers it. */
export function QuoteProblem({ cycle }: { cycle: QuoteCycle }) {
  const problem = useQuoteProblem(cycle)
  if (!problem) return null
  return (
    <UiText size={12} color="textError" aria-live="polite" style={styles.problem}>
      {problem}
    </UiText>
  )
}

const styles = StyleSheet.create({ problem: { minHeight: LINE_HEIGHT, marginBottom: LINE_GAP } })
