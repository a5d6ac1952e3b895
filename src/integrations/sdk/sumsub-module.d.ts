declare module '@sumsub/react-native-mobilesdk-module' {
  interface Result {
    success: boolean
    status: string
    errorType?: string
    errorMsg?: string
  }

  interface Sdk {
    launch(): Promise<Result>
  }

  interface Builder {
    withBaseUrl(address: string): Builder
    withLocale(locale: string): Builder
    withAutoCloseOnApprove(seconds: number): Builder
    withHandlers(handlers: {
      onStatusChanged(event: { prevStatus: string; newStatus: string }): void
    }): Builder
    build(): Sdk
  }

  const SNSMobileSDK: {
    init(accessToken: string, renewToken: () => Promise<string>): Builder
    /** Lets go of a check that has never answered. */
    reset(): void
  }
  export default SNSMobileSDK
}
