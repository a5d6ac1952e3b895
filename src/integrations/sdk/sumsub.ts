import library from '@sumsub/react-native-mobilesdk-module'

export interface Sumsub {
  /**
   * Completes when the check has closed; rejects when it cannot start, also while another one is open.
   */
  launch(options: SumsubOptions): Promise<void>
  dismiss(): void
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

let running: { dismiss(): void } | undefined

export const sumsub: Sumsub = {
  async launch({ accessToken, renewToken, baseUrl, locale, onStatus }) {
    // The library would hang on to the second launch and never let go of it.
    if (running) throw new Error('An identity check is already open')
    const sdk = library
      .init(accessToken, renewToken)
      .withBaseUrl(baseUrl)
      .withLocale(locale)
      .withAutoCloseOnApprove(0)
      .withHandlers({ onStatusChanged: ({ newStatus }) => onStatus(newStatus) })
      .build()
    running = sdk
    try {
      const { success, errorMsg, errorType } = await sdk.launch()
      if (!success) throw new Error(errorMsg ?? errorType ?? 'The identity check failed')
    } finally {
      running = undefined
    }
  },
  dismiss: () => running?.dismiss(),
}
