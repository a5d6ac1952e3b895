import { StyleSheet, View } from 'react-native'

import { UiButton } from '@/ui/controls/UiButton'
import { UiText } from '@/ui/text/UiText'

/** Stands in place of what could not be loaded or drawn. */
export function FailureNotice({ onRetry }: { onRetry: () => unknown }) {
  return (
    <View style={styles.notice} testID="failure-notice">
      <UiText tx="errors.unknown" color="textGray" center />
      <View>
        <UiButton type="secondary" onPress={onRetry}>
          connection-error.button
        </UiButton>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 32 },
})
