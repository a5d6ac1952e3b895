import type { ExpoConfig } from 'expo/config'

type Plugins = NonNullable<ExpoConfig['plugins']>

const googleServicesFile = process.env.VELMO_GOOGLE_SERVICES_FILE
const intercomAppId = process.env.VELMO_INTERCOM_APP_ID
const intercomAndroidKey = process.env.VELMO_INTERCOM_ANDROID_KEY
const intercomRegion = process.env.VELMO_INTERCOM_REGION || 'EU'
const sentryOrganization = process.env.VELMO_SENTRY_ORG
const sentryProject = process.env.VELMO_SENTRY_PROJECT

/** What the outside services change in the Android project. A service without its settings stays out of it. */
export const servicePlugins: Plugins = [
  [
    'expo-notifications',
    { icon: './assets/brand/notification-icon.png', color: '#343434', defaultChannel: 'default-channel-id' },
  ],
  // The identity check's own packages are not in the public repositories.
  [
    'expo-build-properties',
    {
      android: {
        extraMavenRepos: ['https://maven.sumsub.com/repository/maven-releases/'],
        // By the names of these classes the check says how it stands.
        extraProguardRules: '-keep class com.sumsub.sns.core.data.model.SNSSDKState*',
      },
    },
  ],
  'react-native-appsflyer',
  './plugins/withNewIntent.ts',
  ...when(googleServicesFile, [
    ['./plugins/withGoogleServices.ts', googleServicesFile],
    '@react-native-firebase/app',
    '@react-native-firebase/crashlytics',
    '@react-native-firebase/perf',
    '@react-native-firebase/messaging',
  ]),
  ...when(intercomAppId && intercomAndroidKey, [
    [
      '@intercom/intercom-react-native',
      { appId: intercomAppId, androidApiKey: intercomAndroidKey, intercomRegion },
    ],
  ]),
  // Source maps go to the service with each release build; that takes a token, which never enters the project.
  ...when(sentryOrganization && sentryProject, [
    [
      '@sentry/react-native',
      {
        organization: sentryOrganization,
        project: sentryProject,
        disableAutoUpload: !process.env.SENTRY_AUTH_TOKEN,
      },
    ],
  ]),
  './plugins/withBackupRules.ts',
]

function when(setting: string | undefined, plugins: Plugins): Plugins {
  return setting ? plugins : []
}
