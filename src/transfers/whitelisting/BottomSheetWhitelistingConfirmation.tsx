import { StyleSheet, View } from 'react-native'

import { links } from '@/core/constants'
import {
  confirmWhitelistingInitialErrors,
  confirmWhitelistingSchema,
  confirmWhitelistingTfaInitialErrors,
  confirmWhitelistingTfaSchema,
} from '@/core/forms/transferSchemas'
import { useForm } from '@/core/forms/useForm'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useAppDispatch } from '@/core/state'
import { maskEmail } from '@/core/text/text'
import { keyboard } from '@/device/keyboard'
import { Trans } from '@/i18n/Trans'
import { useLocale } from '@/i18n/useLocale'
import { whitelistingDisabledAnalytics, whitelistingEnabledAnalytics } from '@/integrations/analytics/taps'
import { useAuth } from '@/session/useAuth'
import { BackButton } from '@/shell/headers/BackButton'
import { UiButton } from '@/ui/controls/UiButton'
import { UiLink } from '@/ui/controls/UiLink'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { CodeField } from '@/ui/inputs/CodeField'
import { BottomSheetBlurScrollView } from '@/ui/sheets/BottomSheetBlurScrollView'
import { BottomSheetInner } from '@/ui/sheets/BottomSheetInner'
import { UiText } from '@/ui/text/UiText'

import { formatHours } from './formatHours'
import { type WhitelistingChange } from './whitelistingChange'
import { WhitelistingNoticeBox } from './WhitelistingNoticeBox'
import {
  disableWhitelistingConfirm,
  enableWhitelistingConfirm,
  fetchWalletAddresses,
  fetchWhitelistingState,
} from '../data/addressBookActions'

interface Props extends WhitelistingChange {
  onBack: () => void
  onConfirmed: () => void
}

const texts = 'address-book.whitelisting.confirmation'

/** The mailed code, and that of the authenticator for users who have one. */
export function BottomSheetWhitelistingConfirmation({ mode, period, onBack, onConfirmed }: Props) {
  const dispatch = useAppDispatch()
  const { t } = useLocale()
  const run = useActionRunner()
  const { email, tfa } = useAuth().store
  const isMounted = useIsMounted()
  const asksToken = tfa === 'totp'
  const enables = mode === 'enable'

  const form = useForm({
    initialValues: { email_token: '', token: '' },
    initialErrors: asksToken ? confirmWhitelistingTfaInitialErrors : confirmWhitelistingInitialErrors,
    schema: asksToken ? confirmWhitelistingTfaSchema : confirmWhitelistingSchema,
    onSubmit: async ({ email_token, token }) => {
      keyboard.dismiss()
      const confirm = enables ? enableWhitelistingConfirm : disableWhitelistingConfirm
      if ((await run(confirm(asksToken ? { email_token, token } : { email_token }))) === null) return
      if (enables) whitelistingEnabledAnalytics(period)
      else whitelistingDisabledAnalytics()
      await Promise.all([dispatch(fetchWhitelistingState()), dispatch(fetchWalletAddresses())])
      if (isMounted()) onConfirmed()
    },
  })

  return (
    <BottomSheetInner
      title={t(`${texts}.title`)}
      titleOffset={16}
      titleLeft={<BackButton onPress={() => form.isSubmitting || onBack()} />}
    >
      <BottomSheetBlurScrollView contentContainerStyle={styles.parts}>
        <UiText tx={`${texts}.description`} center />
        <CodeField
          label={t(`${texts}.email-code`)}
          value={form.values.email_token}
          onChange={(digits) => form.setValue('email_token', digits)}
          autoComplete="email-otp"
          disabled={form.isSubmitting}
          hint={t(`${texts}.email-code-hint`, { email: maskEmail(email) })}
          testID="whitelisting-confirmation-input-email-code"
        />
        {asksToken && (
          <CodeField
            label={t(`${texts}.tfa`)}
            value={form.values.token}
            onChange={(digits) => form.setValue('token', digits)}
            autoComplete="2fa-app-otp"
            disabled={form.isSubmitting}
            hint={<Trans t={`${texts}.tfa-hint`} components={{ link: helpLink }} />}
            testID="whitelisting-confirmation-input-tfa"
          />
        )}
        <WhitelistingNoticeBox>
          {t(`${texts}.${enables ? 'enable-info' : 'disable-warning'}`, { period: formatHours(period, t) })}
        </WhitelistingNoticeBox>
      </BottomSheetBlurScrollView>
      <View style={styles.button}>
        <UiButton
          fullWidth
          disabled={!form.isValid}
          loading={form.isSubmitting}
          onPress={form.submit}
          testID="whitelisting-confirmation-button-confirm"
        >
          {`${texts}.action`}
        </UiButton>
      </View>
    </BottomSheetInner>
  )
}

const helpLink = (text: string) => (
  <UiLink size={12} href={links.help.security} openInApp testID="whitelisting-confirmation-link-tfa">
    {text}
  </UiLink>
)

const styles = StyleSheet.create({ parts: { gap: 16 }, button: { paddingTop: 16 } })
