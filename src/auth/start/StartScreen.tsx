import { Redirect } from 'expo-router'
import { useReducedMotion } from 'react-native-reanimated'

import { useIsInFront } from '@/core/hooks/useIsInFront'
import { isWeb } from '@/core/platform'
import {
  tapOnBoardingAnalytics,
  welcomeScreenCreateAccountButtonTap,
  welcomeScreenSignInButtonTap,
} from '@/integrations/analytics/taps'
import { useRoutePublicScreenProtection } from '@/shell/guards'
import { navigateToSignIn, navigateToSignUp } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { lowHeight, mediumHeight } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { slides } from './slides'
import { UiCarousel } from './UiCarousel'
import { SignedOutHeader } from '../parts/SignedOutHeader'

/** What a stranger sees first. */
export function StartScreen() {
  useRoutePublicScreenProtection()
  const { colors } = useTheme()
  const inFront = useIsInFront()
  const still = useReducedMotion()

  // A web site has pages of its own for this.
  if (isWeb) return <Redirect href="/sign-in" />

  return (
    <UiScreenContainer safeArea backgroundColor={colors.authBackground} testID="start-screen">
      <SignedOutHeader />
      <UiCarousel
        slides={slides}
        onPress={tapOnBoardingAnalytics}
        auto={inFront && !still ? 5 : 0}
        pictureHeight={lowHeight || mediumHeight ? 300 : undefined}
      />
      <UiScreenContainer.ContentRow
        column
        offset={12}
        offsetTop={32}
        offsetBottom={16}
        offsetLeft={16}
        offsetRight={16}
      >
        <UiButton
          fullWidth
          haptic
          onPress={() => {
            welcomeScreenCreateAccountButtonTap()
            navigateToSignUp()
          }}
          testID="start-button-create-account"
        >
          start-screen.buttons.create-account
        </UiButton>
        <UiButton
          type="secondary"
          fullWidth
          haptic
          onPress={() => {
            welcomeScreenSignInButtonTap()
            navigateToSignIn()
          }}
          testID="start-button-sign-in"
        >
          start-screen.buttons.sig-in
        </UiButton>
      </UiScreenContainer.ContentRow>
    </UiScreenContainer>
  )
}
