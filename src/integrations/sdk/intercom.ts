import library, { Space, Visibility } from '@intercom/intercom-react-native'

/** Failures have a `code` and a `domain`. */
export interface Intercom {
  isLoggedIn(): Promise<boolean>
  loginUnidentified(): Promise<void>
  loginUser(user: { userId: string; email?: string }): Promise<void>
  /** Proves to the service that the back end knows the user. */
  setUserHash(hash: string): Promise<void>
  updateUser(attributes: IntercomAttributes): Promise<void>
  logout(): Promise<void>
  /** Messages that the service shows by itself. */
  setMessagesVisible(visible: boolean): Promise<void>
  sendToken(token: string): Promise<void>
  present(space: IntercomSpace): Promise<void>
}

interface IntercomAttributes {
  name?: string
  signed_up_at?: number
  languageOverride?: string
}

export type IntercomSpace = 'home' | 'messages' | 'help'

const spaces = { home: Space.home, messages: Space.messages, help: Space.helpCenter }

export const intercom: Intercom = {
  isLoggedIn: () => library.isUserLoggedIn(),
  async loginUnidentified() {
    await library.loginUnidentifiedUser()
  },
  async loginUser(user) {
    await library.loginUserWithUserAttributes(user)
  },
  async setUserHash(hash) {
    await library.setUserHash(hash)
  },
  async updateUser({ signed_up_at, ...attributes }) {
    await library.updateUser({ ...attributes, signedUpAt: signed_up_at })
  },
  async logout() {
    await library.logout()
  },
  async setMessagesVisible(visible) {
    await library.setInAppMessageVisibility(visible ? Visibility.VISIBLE : Visibility.GONE)
  },
  async sendToken(token) {
    await library.sendTokenToIntercom(token)
  },
  async present(space) {
    await library.presentSpace(spaces[space])
  },
}
