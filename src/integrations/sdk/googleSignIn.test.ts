// The phone's own version, over a library that is played by the test.
import { googleSignIn } from './googleSignIn'

const mockLibrary = { configured: false, user: 'ben' }
jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: {
    configure: () => void (mockLibrary.configured = true),
    async signOut() {
      if (!mockLibrary.configured) throw new Error('apiClient is null - call configure() first')
      mockLibrary.user = ''
    },
  },
}))

test('signs out whoever signed in before the last start', async () => {
  await googleSignIn.signOut()
  expect(mockLibrary.user).toBe('')
})
