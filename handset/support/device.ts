interface Alert {
  title: string
  message: string
  /** What pressing each button does, by its label. */
  buttons: Record<string, () => void>
}

/** The phone around the app. It outlives a run of the app; journeys set it and read it. */
export interface Device {
  /** Absent: the phone has no lock. */
  finger?: 'accepted' | 'refused' | 'awaited'
  /** No other app or screen covers the app. */
  inFront: boolean
  /** An over-the-air update waits. */
  update: boolean
  /** In milliseconds, that of the update. */
  downloadTime: number
  clipboard: string
  /** Notifications in view, by their titles. */
  notices: string[]
  /** Milliseconds that the system takes to say which link has started the app. */
  linkDelay?: number
  storage: Record<string, string>
  secureStorage: Record<string, string>
  /** Texts by address. */
  files: Record<string, string>
  /** Those that wait for an answer. */
  alerts: Alert[]
  /** Of native methods, as "Module.method". */
  calls: { name: string; args: unknown[] }[]
  /** To the back end, as "GET /api/account". */
  requests: string[]
  /** How many of them wait for their answer. */
  unanswered: number
  /** The other hosts that the app has tried to reach. */
  outside: string[]
  /** What it has tried to send there. */
  reports: string[]
  /** Uncaught errors, complaints on the console, and calls that the native side would refuse. */
  problems: string[]
}

export const newDevice = (): Device => ({
  inFront: true,
  update: false,
  downloadTime: 0,
  clipboard: '',
  notices: [],
  storage: {},
  secureStorage: {},
  files: {},
  alerts: [],
  calls: [],
  requests: [],
  unanswered: 0,
  outside: [],
  reports: [],
  problems: [],
})
