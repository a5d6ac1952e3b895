import type { ExpoConfig } from 'expo/config'

import { deployment } from './deployment.ts'
import { servicePlugins } from './plugins/services.ts'

// The page of controls is built from the same code with routes of its own.
const routes = process.env.ROUTES ?? './src/routes'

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
    adaptiveIcon: {
      foregroundImage: './assets/brand/adaptive-icon-foreground.png',
      monochromeImage: './assets/brand/adaptive-icon-monochrome.png',
      backgroundColor: '#343434',
    },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/brand/favicon.png' },
  experiments: { typedRoutes: !process.env.ROUTES, reactCompiler: true },
  plugins: [
    ['expo-router', { root: routes, asyncRoutes: false }],
    [
      'expo-splash-screen',
      {
        image: './assets/brand/splash-mark-light.png',
        imageWidth: 160,
        backgroundColor: '#FFFFFF',
        dark: { image: './assets/brand/splash-mark-dark.png', backgroundColor: '#000000' },
      },
    ],
    ...servicePlugins,
  ],
  extra: deployment,
}

export default config
