/** Turns an incoming link into the path that the router opens; `initial`: the link started the app. */
export type Redirect = (link: { path: string; initial: boolean }) => string | Promise<string>

export interface IncomingLinks {
  /** Called once, with the function that `+native-intent` exports. */
  use(redirect: Redirect): void
}

/** On the phone the router asks `+native-intent` by itself. */
export const incomingLinks: IncomingLinks = {
  use: () => {},
}
