import { type ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'

/** The padded card that the screens of deposits, withdrawals and the address book stand on. */
export function TransferScreen({ testID, children }: { testID: string; children?: ReactNode }) {
  return (
    <UiScreenContainer testID={testID}>
      <UiScreenContainer.ContentRow column styleContainer={styles.card}>
        {children}
      </UiScreenContainer.ContentRow>
    </UiScreenContainer>
  )
}

const styles = StyleSheet.create({ card: { flex: 1, paddingHorizontal: 12 } })
