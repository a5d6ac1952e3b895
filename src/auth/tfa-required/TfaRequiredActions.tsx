import { StyleSheet, View } from 'react-native'

import { UiButton } from '@/ui/controls/UiButton'
import { EqualShares } from '@/ui/layout/EqualShares'

interface TfaRequiredActionsProps {
  testIDPrefix: string
  onCancel: () => void
  onSetUp: () => void
}

export function TfaRequiredActions({ testIDPrefix, onCancel, onSetUp }: TfaRequiredActionsProps) {
  return (
    <View style={styles.row}>
      <EqualShares gap={12}>
        <UiButton type="secondary" fullWidth onPress={onCancel} testID={`${testIDPrefix}-button-cancel`}>
          tfa-required-screen.cancel
        </UiButton>
        <UiButton fullWidth onPress={onSetUp} testID={`${testIDPrefix}-button-setup`}>
          tfa-required-screen.action
        </UiButton>
      </EqualShares>
    </View>
  )
}

const styles = StyleSheet.create({ row: { width: '100%' } })
