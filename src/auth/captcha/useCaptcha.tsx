import { useRef, useState } from 'react'

import { setCaptchaIsRequired } from '@/core/applicationSlice'
import { useAppDispatch, useAppSelector } from '@/core/state'

import { ReCaptcha } from './ReCaptcha'

/**
 * The captcha of a form. Once the server has asked any form for one, every request of this run carries a fresh
 * token. `submit` sends the form again, now that there is a token.
 */
export function useCaptcha(submit: () => Promise<void>) {
  const dispatch = useAppDispatch()
  const required = useAppSelector((state) => state.applicationStore.captcha.required) === true
  const [requestId, setRequestId] = useState(0)
  const token = useRef<string | null>(null)

  const open = () => setRequestId((id) => id + 1)

  async function submitWith(solved: string) {
    token.current = solved
    await submit()
    // Solved before the submission that asked for it had ended: that one has gone out without the token.
    if (token.current) await submit()
    token.current = null
  }

  return {
    /** Gives the token for a request, or opens the captcha where one is missing: then nothing is to be sent. */
    takeToken(): { send: boolean; captchaToken: string | null } {
      const captchaToken = token.current
      token.current = null
      if (!required || captchaToken) return { send: true, captchaToken }
      open()
      return { send: false, captchaToken }
    },

    /** For when the server has answered that it wants a captcha. */
    demand(): void {
      dispatch(setCaptchaIsRequired())
      open()
    },

    /** Stands anywhere in the form. */
    element: required && <ReCaptcha requestId={requestId} success={(solved) => void submitWith(solved)} />,
  }
}
