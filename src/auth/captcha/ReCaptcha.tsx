import { useEffect, useRef } from 'react'

import { config } from '@/core/config'
import { useLocale } from '@/i18n/useLocale'
import { Captcha, type CaptchaHandle } from '@/integrations/sdk/recaptcha'
import { Loading } from '@/ui/controls/Loading'
import { useTheme } from '@/ui/theme/useTheme'

interface ReCaptchaProps {
  /** Every number above 0 that it has not been before opens the captcha. */
  requestId: number
  /** Solved: the token serves one request. */
  success?: (token: string) => void
  /** Closed by the user or expired. */
  close?: () => void
}

/** The invisible captcha: nothing of it shows unless the service doubts that it sees a person. */
export function ReCaptcha({ requestId, success = () => {}, close = () => {} }: ReCaptchaProps) {
  const captcha = useRef<CaptchaHandle>(null)
  const { locale } = useLocale()
  const { dark, colors } = useTheme()
  const { captchaSiteKey = '', appUrl = '' } = config()
  const background = colors.backgroundWithOpacity

  useEffect(() => {
    if (requestId > 0) captcha.current?.open()
  }, [requestId])

  return (
    <Captcha
      ref={captcha}
      siteKey={captchaSiteKey}
      baseUrl={appUrl}
      language={locale}
      dark={dark}
      background={background}
      loading={<Loading containerStyle={{ width: '100%', backgroundColor: background }} />}
      onToken={success}
      onExpire={close}
      onClose={close}
    />
  )
}
