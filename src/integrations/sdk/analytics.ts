import { getAnalytics, logEvent, setUserId } from '@react-native-firebase/analytics'

export interface Analytics {
  logEvent(name: string, params: AnalyticsParams): Promise<void>
  /** null clears it. */
  setUserId(id: string | null): Promise<void>
}

/** What an event carries. A key may be present without a value. */
export type AnalyticsParams = { [key: string]: string | number | boolean | null | undefined }

export const analytics: Analytics = {
  async logEvent(name, params) {
    await logEvent(getAnalytics(), name, params)
  },
  async setUserId(id) {
    await setUserId(getAnalytics(), id)
  },
}
