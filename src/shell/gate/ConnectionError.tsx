import { StyleSheet, View } from 'react-native'

import { UiButton } from '@/ui/controls/UiButton'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

interface ConnectionErrorProps {
  onRetry: () => void
  loading?: boolean
}

export function ConnectionError({ onRetry, loading }: ConnectionErrorProps) {
  const { colors } = useTheme()
  return (
    <UiScreenContainer safeArea backgroundColor={colors.authBackground} testID="connection-error">
      <View style={styles.notice}>
        <UiText tx="connection-error.title" size={20} font="medium" center role="heading" />
        <UiText tx="connection-error.text" color="textGray" center />
      </View>
      <UiScreenContainer.ContentRow column offsetTop={16} offsetBottom={16} offsetLeft={16} offsetRight={16}>
        <UiButton type="secondary" fullWidth loading={loading} onPress={onRetry}>
          connection-error.button
        </UiButton>
      </UiScreenContainer.ContentRow>
    </UiScreenContainer>
  )
}

const styles = StyleSheet.create({
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, paddingHorizontal: 24 },
})
