import { StyleSheet, View } from 'react-native'

import { UiButton } from '@/ui/controls/UiButton'
import { UiRow } from '@/ui/layout/UiRow'
import { flex1 } from '@/ui/theme/tokens'

interface TfaRequiredActionsProps {
  testIDPrefix: string
  onCancel: () => void
  onSetUp: () => void
}

export function TfaRequiredActions({ testIDPrefix, onCancel, onSetUp }: TfaRequiredActionsProps) {
  return (
    <UiRow offset={12} styleContainer={styles.row}>
      <View style={flex1}>
        <UiButton type="secondary" fullWidth onPress={onCancel} testID={`${testIDPrefix}-button-cancel`}>
          tfa-required-screen.cancel
        </UiButton>
      </View>
      <View style={flex1}>
        <UiButton fullWidth onPress={onSetUp} testID={`${testIDPrefix}-button-setup`}>
          tfa-required-screen.action
        </UiButton>
      </View>
    </UiRow>
  )
}

const styles = StyleSheet.create({ row: { width: '100%' } })
