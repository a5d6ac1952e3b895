import { Linking } from 'react-native'

export interface Links {
  /** Hands the address to the app that handles it; rejects if there is none or the address is empty. */
  open(address: string): Promise<void>
  /** The system's settings of this app. */
  openSettings(): Promise<void>
}

export const links: Links = {
  // Inside a function of its own, because an empty address throws at once.
  open: async (address) => {
    await Linking.openURL(address)
  },
  openSettings: () => Linking.openSettings(),
}
