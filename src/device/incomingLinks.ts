import { Linking } from 'react-native'

/** Turns an incoming link into the path that the router opens; `initial`: the link started the app. */
export type Redirect = (link: { path: string; initial: boolean }) => string | Promise<string>

export interface IncomingLinks {
  /** Called once, with the function that `+native-intent` exports. */
  use(redirect: Redirect): void
  /** The link that has started the app, if any. */
  startLink(): Promise<string | null | undefined>
}

/** On the phone the router asks `+native-intent` by itself. */
export const incomingLinks: IncomingLinks = {
  use: () => {},
  startLink: () => Linking.getInitialURL(),
}
