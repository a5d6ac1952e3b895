/*
 * Shows the request for two-factor authentication as a whole page, with the message centred in the
 * free space and the buttons below it. Cancelling goes back, setting up leads to the two-factor
 * settings. The page holds no state and sends no request of its own.
 */
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { navigateToBack, navigateToSettingsTfa } from '@/shell/navigation'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { useTheme } from '@/ui/theme/useTheme'

import { TfaRequiredActions } from './TfaRequiredActions'
import { TfaRequiredMessage } from './TfaRequiredMessage'

/** Distance of the buttons from the lower edge of a phone without a gesture area. */
const FOOTER_OFFSET = 32

export function TfaRequiredScreen() {
  const { colors } = useTheme()
  // An inset of 0 falls through to 32 below, while one of 34 is used as it is and not added to 32.
  const { bottom } = useSafeAreaInsets()
  return (
    <UiScreenContainer backgroundColor={colors.authBackground} testID="tfa-required-screen">
      <View style={styles.message}>
        <TfaRequiredMessage />
      </View>
      <UiScreenContainer.ContentRow
        column
        offsetLeft={16}
        offsetRight={16}
        offsetBottom={bottom || FOOTER_OFFSET}
      >
        <TfaRequiredActions
          testIDPrefix="tfa-required-screen"
          onCancel={navigateToBack}
          onSetUp={() => navigateToSettingsTfa(true)}
        />
      </UiScreenContainer.ContentRow>
    </UiScreenContainer>
  )
}

const styles = StyleSheet.create({
  message: {
    flex: 1,
    justifyContent: 'center',
    maxWidth: 420,
    marginHorizontal: 'auto',
    paddingHorizontal: 24,
  },
})
