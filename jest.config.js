/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo/android',
  setupFiles: ['react-native-gesture-handler/jestSetup.js', '<rootDir>/jest.setup.js'],
  roots: ['<rootDir>/src', '<rootDir>/sandbox'],
  testMatch: ['**/*.test.ts?(x)'],
  // The first test of a file also pays for loading React Native.
  testTimeout: 90_000,
  moduleNameMapper: {
    '\\.svg$': '<rootDir>/jest.svg.js',
    // The builds that these offer to React Native are ones that Jest cannot load.
    '^immer$': require.resolve('immer'),
    '^react-redux$': require.resolve('react-redux'),
    '^d3-(path|shape)$': '<rootDir>/node_modules/d3-$1/dist/d3-$1.js',
    '^lucide-react-native/icons/(.+)$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
    // Component tests run on the stand-ins of the phone and of the outside services.
    '^@/(device|integrations)/(.+)$': [
      '<rootDir>/src/$1/$2.jest',
      '<rootDir>/src/$1/$2.web',
      '<rootDir>/src/$1/$2',
    ],
    '^@/(.+)$': '<rootDir>/src/$1',
    '^@assets/(.+)$': '<rootDir>/assets/$1',
  },
}
