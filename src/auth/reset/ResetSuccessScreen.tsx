import { useRoutePublicScreenProtection } from '@/shell/guards'
import { navigateToSignIn } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'

import { SignedOutScreen } from '../parts/SignedOutScreen'

export function ResetSuccessScreen() {
  useRoutePublicScreenProtection()
  return (
    <SignedOutScreen testID="reset-password-success-screen">
      <UiRow column offset={12}>
        <UiText tx="reset-password-screen.success.title" size={24} font="medium" center role="heading" />
        <UiText tx="reset-password-screen.success.description" center />
      </UiRow>
      <UiButton
        fullWidth
        onPress={() => navigateToSignIn({ dismiss: true })}
        testID="reset-password-success-button-sign-in"
      >
        reset-password-screen.success.button
      </UiButton>
    </SignedOutScreen>
  )
}
