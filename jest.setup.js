jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'))
jest.mock('react-native-reanimated/src/initializers', () => ({ initializeReanimatedModule() {} }))
jest.mock('react-native-reanimated', () => require('react-native-reanimated/mock'))

// Its own patience of a second can run out on a busy machine while a module loads.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native')
  library.configure({ asyncUtilTimeout: 15_000 })
  return library
})
