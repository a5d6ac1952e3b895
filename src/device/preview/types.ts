/** `window.phone`: what tests and the panel work the stand-ins with. */
export interface Phone {
  /** Recorded calls, oldest first (the last 2000): all, or those that match every member given. */
  calls(filter?: { service?: string; operation?: string }): Call[]
  /** Forgets the recorded calls. */
  clearCalls(): void
  /** A copy of the settings. */
  settings(): Settings
  /** Replaces the members given; in force from the next time the app reads them, also after a reload. */
  set(change: Partial<Settings>): void
  /** What the app has left on the phone. */
  state(): State
  /** Dialogs that wait for an answer, the topmost last. */
  dialogs(): Dialog[]
  /** Fills in the topmost dialog's text field, if it has one, and presses a choice. Throws if there is none. */
  answer(choice: string, text?: string): void
  /** Lets something happen to the running app. */
  send(event: PhoneEvent): void
  /** Ends the app and starts it again, by its icon or through this event: reloads the page. */
  start(event?: StartEvent): void
  /** A new phone: forgets settings, calls and all that the app has stored, then starts the app. */
  reset(): void
}

export interface Call {
  /** The adapter's name. */
  service: string
  /** Its operation. */
  operation: string
  /** As JSON; functions are left out. */
  arguments: unknown[]
  /** Milliseconds since 1970, by the machine's clock. */
  time: number
}

export interface Settings {
  /** The lock that the phone offers; "notEnrolled": a secret and an unused sensor. Default "none". */
  biometrics: 'none' | 'passcode' | 'notEnrolled' | 'fingerprint' | 'face' | 'iris'
  /** Choices made at once, without a dialog, by service: { recaptcha: 'Solve', biometrics: 'Pass' }. Default {}. */
  answers: { [service: string]: string }
  /** Services or operations that fail, or never answer: { 'secureStore.get': { message: 'locked' }, analytics: 'hang' }. Default {}. */
  faults: { [operation: string]: Fault }
  /** "ask" shows the prompt and keeps its answer. Default "granted" for both. */
  permissions: { camera: Permission; notifications: Permission }
  /** Text on the clipboard. */
  clipboard: string
  /** Google accounts on the phone. Default ben@example.com and fred@example.com. */
  accounts: string[]
  /** An over-the-air update waits. */
  update: boolean
  /** Address schemes that an installed app handles. Default https, http, mailto, market. */
  schemes: string[]
  /** The phone's language, "de-AT"; null: the browser's. */
  locale: string | null
  /** The phone's colours; null: the browser's. */
  colorScheme: 'light' | 'dark' | null
  /** Time on the phone's clock when set, "2026-09-05T14:30:00Z"; it runs on. null: the machine's clock. In Jest use its fake timers. */
  date: string | null
  /** false: every request of the app fails for want of a connection; the page itself still loads. */
  online: boolean
  /** Height of the blank panel that stands for the keyboard; 0: none is drawn. */
  keyboardHeight: number
  /** Merged into the build configuration. */
  build: Record<string, unknown>
}

type Fault = { message: string; code?: string } | 'hang'

type Permission = 'ask' | 'granted' | 'denied'

export interface State {
  /** Number on the app's icon. */
  badge: number
  /** Notifications in view. */
  notifications: { id: string; title: string; body: string }[]
  /** Keys under which screenshots are blocked. */
  captureBlocked: string[]
  /** Files by address. */
  files: { [uri: string]: string }
  /** The support chat's user (null: a visitor; absent: nobody), language, and whether its messages may show. */
  chat: { user?: string | null; language?: string; visible: boolean }
}

export interface Dialog {
  /** The adapter that asks. */
  service: string
  /** What it shows. */
  title: string
  message: string
  /** Its buttons, in order. */
  choices: string[]
  /** Content of its text field, if it has one. */
  text?: string
}

export type PhoneEvent =
  /** The app leaves the screen; comes back. */
  | { type: 'background' | 'foreground' }
  /** A link to the app is opened elsewhere. */
  | { type: 'link'; url: string; deepLink?: DeepLink }
  /** A push message arrives. */
  | { type: 'push'; message: PushMessage }
  /** The notification of a push message is tapped. */
  | { type: 'tap'; message: PushMessage }
  /** The attribution service reports a link, or where the installation came from. */
  | { type: 'deepLink'; deepLink: DeepLink }
  | { type: 'conversion'; data: Record<string, unknown> }
  /** The open camera sees a QR code. */
  | { type: 'scan'; text: string }
  /** The keyboard appears or goes, whatever has the focus. */
  | { type: 'keyboard'; shown: boolean }
  /** The list in view is pulled down; the system's back button is pressed. */
  | { type: 'refresh' | 'back' }

export type StartEvent = Extract<PhoneEvent, { type: 'link' | 'tap' | 'conversion' }>

/** What the attribution service says of a link. */
interface DeepLink {
  link?: string
  deep_link_value?: string
  tid?: string
}

/** As the push service delivers it. */
interface PushMessage {
  messageId?: string
  notification?: { title?: string; body?: string; android?: { imageUrl?: string } }
  data?: { [key: string]: string }
}
