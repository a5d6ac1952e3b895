import { phone } from '@/device/preview/phone'

/** For tests: import it first, and the app is a production build with every service set up. */
export const productionBuild = {
  api: { prod: true },
  app: {
    identifier: 'com.velmo.app',
    postfix: '.live',
    sentryDsn: 'https://key@errors.example/1',
    amplitudeApiKey: 'amplitude-key',
    appsFlyerDevKey: 'attribution-key',
    appsFlyerUrl: 'https://links.velmo.example',
    appsFlyerPrefix: 'go',
    intercomAppId: 'chat-app',
    firebase: true,
  },
}

phone.set({ build: productionBuild })
