import { StyleSheet, View } from 'react-native'

import { UiText } from '@/ui/text/UiText'

import { ButtonEstimateCreditLine } from '../parts/entry/ButtonEstimateCreditLine'

interface CreditLineLowBalanceProps {
  type: 'low-balance' | 'zero-balance'
  /** The balance that is needed, formatted. */
  value: string
  asset: string
}

export function CreditLineLowBalance({ type, value, asset }: CreditLineLowBalanceProps) {
  return (
    <View style={styles.block}>
      <UiText
        tx={`borrow.open-credit-line.low-balance.${type}-title`}
        role="heading"
        size={16}
        font="medium"
        center
      />
      <UiText tx={`borrow.open-credit-line.low-balance.${type}-description`} txOptions={{ value }} center />
      <View style={styles.button}>
        <ButtonEstimateCreditLine size="small" asset={asset} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 8, paddingVertical: 48, paddingHorizontal: 12 },
  button: { paddingTop: 16 },
})
