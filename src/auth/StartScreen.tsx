import { View } from 'react-native'

import { navigateToSignIn } from '@/shell/navigation'
import { useRoutePublicScreenProtection } from '@/shell/guards'
import { UiButton } from '@/ui/controls/UiButton'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'

export function StartScreen() {
  useRoutePublicScreenProtection()
  return (
    <UiScreenContainer safeArea testID="start-screen">
      <View style={{ flex: 1, justifyContent: 'flex-end', padding: 16 }}>
        <UiButton fullWidth onPress={() => navigateToSignIn()}>
          start-screen.buttons.sig-in
        </UiButton>
      </View>
    </UiScreenContainer>
  )
}
