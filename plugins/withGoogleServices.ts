import type { ConfigPlugin } from 'expo/config-plugins'

/** Names the project's google-services file, from which the Firebase plugins after this one take their set-up. */
export const withGoogleServices: ConfigPlugin<string> = (config, googleServicesFile) => ({
  ...config,
  android: { ...config.android, googleServicesFile },
})

export default withGoogleServices
