import { useState } from 'react'

import { useLocale } from '@/i18n/useLocale'
import { logout } from '@/session/authActions'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import type { ButtonSize, ButtonType } from '@/ui/controls/buttonLook'
import { UiButton } from '@/ui/controls/UiButton'
import { UiLink } from '@/ui/controls/UiLink'
import { useActionRunner } from '@/ui/feedback/useActionRunner'

interface LogoutButtonProps {
  variant?: 'button' | 'link'
  type?: ButtonType
  /** A number for a link, a name for a button. */
  size?: number | ButtonSize
  fullWidth?: boolean
  testID?: string
  /** Called first on every press. */
  onPress?: () => void
  /** Tells of a failure in place of the usual alert. */
  onError?: (error: unknown) => void
}

/** Asks, then signs the user out. */
export function LogoutButton({
  variant = 'button',
  type = 'secondary',
  size,
  fullWidth,
  testID,
  onPress,
  onError,
}: LogoutButtonProps) {
  const { t } = useLocale()
  const run = useActionRunner()
  const { alert } = useCustomAlert()
  const [loading, setLoading] = useState(false)

  async function signOut() {
    setLoading(true)
    // After a success the loader stays until the signed-out screens take over.
    if ((await run(logout(), onError)) === null) setLoading(false)
  }

  function confirm() {
    onPress?.()
    alert(t('settings-screen.logout.alert.title'), undefined, [
      { text: t('settings-screen.logout.alert.cancel'), style: 'cancel' },
      { text: t('settings-screen.logout.alert.ok'), style: 'destructive', onPress: signOut },
    ])
  }

  if (variant === 'link') {
    return (
      <UiLink
        size={typeof size === 'number' ? size : undefined}
        loading={loading}
        onPress={confirm}
        testID={testID}
      >
        settings-screen.logout.button
      </UiLink>
    )
  }
  return (
    <UiButton
      type={type}
      size={typeof size === 'number' ? undefined : size}
      fullWidth={fullWidth}
      loading={loading}
      onPress={confirm}
      testID={testID}
    >
      settings-screen.logout.button
    </UiButton>
  )
}
