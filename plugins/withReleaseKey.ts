import { withAppBuildGradle, type ConfigPlugin } from 'expo/config-plugins'

// Gradle reads the settings by itself, so that no password is written into the project.
const signing = `
android {
    signingConfigs {
        upload {
            storeFile = System.getenv('VELMO_KEYSTORE') ? file(System.getenv('VELMO_KEYSTORE')) : null
            storePassword = System.getenv('VELMO_KEYSTORE_PASSWORD')
            keyAlias = System.getenv('VELMO_KEY_ALIAS')
            keyPassword = System.getenv('VELMO_KEY_PASSWORD') ?: System.getenv('VELMO_KEYSTORE_PASSWORD')
        }
    }
    buildTypes {
        release {
            signingConfig = System.getenv('VELMO_KEYSTORE') ? signingConfigs.upload : null
        }
    }
}
`

/** A release is signed with the deployment's key or not at all, never with the debug key that everybody has. */
export const withReleaseKey: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (mod) => {
    if (!mod.modResults.contents.includes(signing)) mod.modResults.contents += signing
    return mod
  })

export default withReleaseKey
