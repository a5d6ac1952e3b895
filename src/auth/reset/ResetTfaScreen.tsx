import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useAppDispatch } from '@/core/state'
import { passwordResetTFA } from '@/session/authActions'
import { useRoutePublicScreenProtection } from '@/shell/guards'
import { dismissAll, navigateToResetPassword } from '@/shell/navigation'

import { FormTfa } from '../parts/FormTfa'
import { SignedOutScreen } from '../parts/SignedOutScreen'

/** With two-factor authentication on, the mailed link alone opens nothing. */
export function ResetTfaScreen() {
  useRoutePublicScreenProtection()
  const dispatch = useAppDispatch()
  const whenInFront = useWhenInFront()

  function choosePassword() {
    dismissAll()
    navigateToResetPassword({ setup: true }, true)
  }

  return (
    <SignedOutScreen testID="reset-password-tfa-screen">
      <FormTfa
        dispatchAction={(token) => dispatch(passwordResetTFA({ token })).unwrap()}
        success={() => whenInFront(choosePassword)}
        startOver={() => whenInFront(() => navigateToResetPassword({}, true))}
      />
    </SignedOutScreen>
  )
}
