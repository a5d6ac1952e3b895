import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { config } from '@/core/config'
import { getError } from '@/core/errors'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useAppDispatch } from '@/core/state'
import { i18n } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { loginSocial } from '@/session/authActions'
import { dismissAll, navigateToAuthTfa, navigateToIndex } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { useError } from '@/ui/feedback/useError'
import { Icon } from '@/ui/icons/Icon'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

import { googleIdToken } from './googleIdToken'
import { useEntrance } from '../parts/useEntrance'

interface SocialSignInButtonsProps {
  /** Who has invited the user: counts where the sign-in makes a new account. */
  referralCode?: string | null
  /** Code of the refusal with which a sign-in has come back to this screen. */
  initialError?: string
  disabled?: boolean
  /** The form around keeps still meanwhile. */
  onLoadingChange?: (loading: boolean) => void
}

/** The other way in, under the forms of sign-in and sign-up. */
export function SocialSignInButtons({
  referralCode,
  initialError,
  disabled = false,
  onLoadingChange,
}: SocialSignInButtonsProps) {
  const { t, locale } = useLocale()
  const { colors } = useTheme()
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const whenInFront = useWhenInFront()
  const enter = useEntrance()
  const isMounted = useIsMounted()
  const [loading, setLoading] = useState(false)
  const [refusal, setRefusal] = useState(initialError)

  function showLoading(isLoading: boolean) {
    setLoading(isLoading)
    onLoadingChange?.(isLoading)
  }

  async function signIn() {
    const idToken = await googleIdToken()
    // The launch may have opened an account meanwhile: that one stays.
    if (idToken === null || !isMounted()) return
    const credentials = { id_token: idToken, remember_me: true, referral_code: referralCode }
    await enter(dispatch(loginSocial({ provider: 'google', ...credentials })))
    dismissAll()
    navigateToIndex(true)
  }

  function answerRefusal(error: unknown) {
    const { code } = getError(error)._
    if (code === 'tfa_required') navigateToAuthTfa(true, 'google')
    else if (code === 'social_account_email_already_exists') setRefusal(code)
    else errorAlert(error)
  }

  async function press() {
    setRefusal(undefined)
    showLoading(true)
    await signIn().catch((error: unknown) => whenInFront(() => answerRefusal(error)))
    showLoading(false)
  }

  if (!config().googleOAuthWebClientId) return null

  const line = <View style={[styles.line, { backgroundColor: colors.divider }]} />

  return (
    <UiRow column offset={24}>
      <UiRow offset={12} styleContainer={styles.divider}>
        {line}
        <UiText tx="social-auth.or" size={12} color="textGray" />
        {line}
      </UiRow>
      {refusal && (
        // The code may come from a link: it never stands for its own text.
        <UiNotification
          type="error"
          message={i18n.find(`api-errors.${refusal}`, { locale }) || t('errors.unknown')}
        />
      )}
      <UiButton
        type="secondary"
        fullWidth
        leftIcon={<Icon name="google" size={16} color="text" />}
        iconOffset={8}
        loading={loading}
        disabled={disabled}
        onPress={press}
        testID="social-button-google"
      >
        social-auth.continue-with-google
      </UiButton>
    </UiRow>
  )
}

const styles = StyleSheet.create({
  divider: { alignItems: 'center' },
  line: { flex: 1, height: 1 },
})
