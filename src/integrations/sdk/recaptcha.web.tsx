import { useEffect, useImperativeHandle, useRef } from 'react'

import { call } from '@/device/preview/call'
import { openDialog } from '@/device/preview/dialogs'

import type { CaptchaProps } from './recaptcha'

export function Captcha({ ref, siteKey, baseUrl, language, dark, onToken, onExpire, onClose }: CaptchaProps) {
  const erase = useRef<(() => void) | undefined>(undefined)
  useEffect(() => () => erase.current?.(), [])

  function open() {
    const theme = dark ? 'dark' : 'light'
    call('recaptcha', 'open', [{ siteKey, baseUrl, language, theme }], () => {
      erase.current = openDialog(
        {
          service: 'recaptcha',
          title: 'Are you a person?',
          message: `Language: ${language}\nTheme: ${theme}`,
          choices: ['Solve', 'Expire', 'Close'],
          text: 'captcha-token',
          dismiss: 'Close',
        },
        ({ choice, text }) => {
          erase.current = undefined
          if (choice === 'Solve') onToken(text)
          else if (choice === 'Expire') onExpire()
          else onClose()
        },
      )
    }).catch(onClose)
  }

  function close() {
    if (!erase.current) return
    erase.current()
    erase.current = undefined
    onClose()
  }

  useImperativeHandle(ref, () => ({ open, close }))
  return null
}
