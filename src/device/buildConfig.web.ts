import Constants from 'expo-constants'

import type { BuildConfig, BuildExtra } from '@/device/buildConfig'
import { inBrowser } from '@/device/preview/browser'
import { placeholderKeys } from '@/device/preview/placeholderKeys'
import { settings } from '@/device/preview/settings'

export const buildConfig: BuildConfig = {
  extra() {
    const extra: BuildExtra = Constants.expoConfig?.extra ?? {}
    const build: BuildExtra = settings().build
    // The page and the back end share one origin, whatever address the build was made for.
    const url = inBrowser ? window.location.origin : 'http://localhost'
    const keys = inBrowser && !extra.api?.prod ? placeholderKeys : undefined
    return {
      ...extra,
      ...build,
      api: { ...extra.api, url, ...build.api },
      ...((extra.app ?? build.app) && { app: { ...keys, ...extra.app, ...build.app } }),
    }
  },
}
