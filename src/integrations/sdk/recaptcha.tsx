import { useImperativeHandle, useRef } from 'react'
import type { ReactElement, Ref } from 'react'
import Recaptcha from 'react-native-recaptcha-that-works'
import type { RecaptchaRef } from 'react-native-recaptcha-that-works'

export interface CaptchaProps {
  ref?: Ref<CaptchaHandle>
  siteKey: string
  /** Address that the captcha page claims to come from. */
  baseUrl: string
  language: string
  dark: boolean
  background: string
  /** Shown while the page loads. */
  loading: ReactElement
  onToken(token: string): void
  onExpire(): void
  /** Closed without a token. */
  onClose(): void
}

export interface CaptchaHandle {
  open(): void
  close(): void
}

export function Captcha({
  ref,
  siteKey,
  baseUrl,
  language,
  dark,
  background,
  loading,
  onToken,
  onExpire,
  onClose,
}: CaptchaProps) {
  const view = useRef<RecaptchaRef>(null)
  const solved = useRef(false)
  useImperativeHandle(ref, () => ({
    open() {
      solved.current = false
      view.current?.open()
    },
    close: () => view.current?.close(),
  }))

  // The library reports "closed" just before the token that closed it.
  function closed() {
    setTimeout(() => {
      if (!solved.current) onClose()
    })
  }

  function verified(token: string) {
    solved.current = true
    onToken(token)
  }

  return (
    <Recaptcha
      ref={view}
      siteKey={siteKey}
      baseUrl={baseUrl}
      lang={language}
      theme={dark ? 'dark' : 'light'}
      size="invisible"
      style={{ backgroundColor: background }}
      loadingComponent={loading}
      onVerify={verified}
      onExpire={onExpire}
      onClose={closed}
    />
  )
}
