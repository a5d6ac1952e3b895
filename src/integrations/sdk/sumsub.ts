import library from '@sumsub/react-native-mobilesdk-module'

import { appState } from '@/device/appState'

export interface Sumsub {
  /**
   * Completes when the check has closed, which an approved one does by itself; rejects when it cannot start, also
   * while another one is open.
   */
  launch(options: SumsubOptions): Promise<void>
}

export interface SumsubOptions {
  accessToken: string
  /** Gives a fresh token in place of an expired one. */
  renewToken(): Promise<string>
  baseUrl: string
  locale: string
  /** "Approved" among others. */
  onStatus(status: string): void
}

let running: object | undefined

/** Seconds to read the good news. The app could not count them: its timers rest behind the check. */
const APPROVAL_SHOWN = 2

/** The library's answer comes with the return to the app, or not at all. */
const LAST_WORD = 1000

/** Android closes a check that was left when the app is opened by its icon, and the library does not say so. */
function returnToApp() {
  let timer: ReturnType<typeof setTimeout>
  let stop = () => {}
  const returned = new Promise<void>((resolve) => {
    stop = appState.onChange((activity) => {
      clearTimeout(timer)
      if (activity === 'active') timer = setTimeout(resolve, LAST_WORD)
    })
  })
  return { returned, stop }
}

export const sumsub: Sumsub = {
  async launch({ accessToken, renewToken, baseUrl, locale, onStatus }) {
    // The library would hang on to the second launch and never let go of it.
    if (running) throw new Error('An identity check is already open')
    const sdk = library
      .init(accessToken, renewToken)
      .withBaseUrl(baseUrl)
      .withLocale(locale)
      .withAutoCloseOnApprove(APPROVAL_SHOWN)
      .withHandlers({
        onStatusChanged({ newStatus }) {
          // One that was let go of goes on listening.
          if (running === sdk) onStatus(newStatus)
        },
      })
      .build()
    running = sdk
    const { returned, stop } = returnToApp()
    try {
      const result = await Promise.race([sdk.launch(), returned])
      if (result && !result.success)
        throw new Error(result.errorMsg ?? result.errorType ?? 'The identity check failed')
    } finally {
      stop()
      library.reset()
      running = undefined
    }
  },
}
