/**
 * Sets the lint rules: the Expo preset for everything, stricter typing and import order for
 * TypeScript, and a border around the phone's own modules. That border applies to the sources
 * under src except the two adapter folders, so other code there reaches the phone through them.
 * The two lists above the config feed its last entry.
 */
const expo = require('eslint-config-expo/flat')
const { defineConfig } = require('eslint/config')

// What only the adapters under src/device and src/integrations/sdk may import.
const phoneParts = [
  'AccessibilityInfo',
  'Alert',
  'Appearance',
  'AppState',
  'BackHandler',
  'I18nManager',
  'Keyboard',
  'Linking',
  'PermissionsAndroid',
  'Platform',
  'RefreshControl',
  'Share',
  'StatusBar',
  'useColorScheme',
]
const phonePackages = [
  '@amplitude/*',
  '@gorhom/bottom-sheet',
  '@intercom/*',
  '@react-native-async-storage/*',
  '@react-native-community/*',
  '@react-native-firebase/*',
  '@react-native-google-signin/*',
  '@react-native-masked-view/*',
  '@sentry/*',
  '@sumsub/*',
  'expo-application',
  'expo-blur',
  'expo-camera',
  'expo-clipboard',
  'expo-constants',
  'expo-crypto',
  'expo-device',
  'expo-file-system',
  'expo-haptics',
  'expo-linking',
  'expo-local-authentication',
  'expo-localization',
  'expo-navigation-bar',
  'expo-notifications',
  'expo-screen-capture',
  'expo-secure-store',
  'expo-sharing',
  'expo-splash-screen',
  'expo-status-bar',
  'expo-store-review',
  'expo-system-ui',
  'expo-tracking-transparency',
  'expo-updates',
  'expo-web-browser',
  'react-native-appsflyer',
  'react-native-pager-view',
  'react-native-recaptcha-that-works',
  'react-native-share',
  'react-native-webview',
]

module.exports = defineConfig([
  { ignores: ['**/dist/', '.cache/', '.expo/', 'android/', 'public/'] },
  expo,
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-non-null-assertion': 'error',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      'import/no-duplicates': 'error',
      'import/order': [
        'error',
        {
          groups: ['builtin', 'external', 'internal', ['parent', 'sibling', 'index']],
          pathGroups: [
            { pattern: '@/**', group: 'internal' },
            { pattern: '@assets/**', group: 'internal' },
          ],
          pathGroupsExcludedImportTypes: ['builtin'],
          'newlines-between': 'always',
          alphabetize: { order: 'asc', caseInsensitive: true },
        },
      ],
    },
  },
  { files: ['jest.setup.js'], languageOptions: { globals: { jest: 'readonly' } } },
  {
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    ignores: ['src/device/**', 'src/integrations/sdk/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: 'react-native',
              importNames: phoneParts,
              message: 'The phone is reached through the adapters in src/device.',
            },
            {
              name: 'expo-router',
              importNames: ['useIsFocused'],
              message: 'It knows nothing of maintenance: use core/hooks/useIsInFront.',
            },
          ],
          patterns: [
            {
              group: phonePackages,
              message: 'Only adapters (src/device, src/integrations/sdk) use this package.',
            },
          ],
        },
      ],
    },
  },
])
