import type { ExpoConfig } from 'expo/config'

import { deployment, versionCode } from './deployment.ts'
import { servicePlugins } from './plugins/services.ts'

// The page of controls is built from the same code with routes of its own.
const routes = process.env.EXPO_PUBLIC_ROUTES ?? './src/routes'

// Over-the-air updates reach the builds of the same version. The app looks for them by itself; the library only
// does so after a start that failed.
const updatesUrl = process.env.VELMO_UPDATES_URL
const updates: Partial<ExpoConfig> = updatesUrl
  ? {
      updates: { url: updatesUrl, checkAutomatically: 'ON_ERROR_RECOVERY' },
      runtimeVersion: { policy: 'appVersion' },
    }
  : {}

// Attribution links open the app in place of the browser.
const { appsFlyerUrl, appsFlyerPrefix } = deployment.app
const linkHost = appsFlyerUrl && new URL(appsFlyerUrl).host
const appLinks = {
  action: 'VIEW',
  autoVerify: true,
  category: ['BROWSABLE', 'DEFAULT'],
  data: { scheme: 'https', host: linkHost, pathPrefix: `/${appsFlyerPrefix ?? ''}` },
}

const config: ExpoConfig = {
  name: 'Velmo',
  slug: 'velmo',
  version: '1.4.0',
  scheme: deployment.app.scheme,
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  platforms: ['android', 'web'],
  icon: './assets/brand/icon.png',
  android: {
    package: deployment.app.identifier,
    versionCode,
    intentFilters: linkHost ? [appLinks] : [],
    // Some libraries ask for more than the app uses.
    blockedPermissions: ['WRITE_EXTERNAL_STORAGE', 'READ_MEDIA_IMAGES', 'SYSTEM_ALERT_WINDOW'].map(
      (name) => `android.permission.${name}`,
    ),
    adaptiveIcon: {
      foregroundImage: './assets/brand/adaptive-icon-foreground.png',
      monochromeImage: './assets/brand/adaptive-icon-monochrome.png',
      backgroundColor: '#343434',
    },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/brand/favicon.png' },
  experiments: { reactCompiler: true },
  plugins: [
    // The router's list of routes would open to any link, in place of the whole app and its lock.
    ['expo-router', { root: routes, asyncRoutes: false, sitemap: false }],
    [
      'expo-splash-screen',
      {
        image: './assets/brand/splash-mark-light.png',
        imageWidth: 160,
        backgroundColor: '#FFFFFF',
        dark: { image: './assets/brand/splash-mark-dark.png', backgroundColor: '#000000' },
      },
    ],
    ['expo-secure-store', { configureAndroidBackup: true }],
    ['expo-camera', { recordAudioAndroid: false, barcodeScannerEnabled: true }],
    ['expo-navigation-bar', { enforceContrast: false }],
    ['expo-localization', { supportsRTL: true }],
    'expo-tracking-transparency',
    ...(deployment.api.prod ? ['./plugins/withReleaseKey.ts'] : []),
    ...servicePlugins,
  ],
  extra: deployment,
  ...updates,
}

export default config
