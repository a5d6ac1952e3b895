import Constants from 'expo-constants'

/** The build configuration's own record. Values are outside input; what the build leaves out is absent. */
export interface BuildExtra {
  platform?: unknown
  api?: Record<string, unknown>
  app?: Record<string, unknown>
}

export interface BuildConfig {
  extra(): BuildExtra
}

export const buildConfig: BuildConfig = {
  extra: () => Constants.expoConfig?.extra ?? {},
}
