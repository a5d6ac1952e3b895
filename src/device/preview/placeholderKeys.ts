/** With these a development build uses the stand-in of every service. The real libraries never see them. */
export const placeholderKeys = {
  amplitudeApiKey: 'sandbox',
  appsFlyerDevKey: 'sandbox',
  firebase: true,
  googleOAuthWebClientId: 'sandbox',
  intercomAppId: 'sandbox',
  sentryDsn: 'https://sandbox@errors.velmo.example/1',
}
