/*
 * Ties crash reports to a user id through Firebase Crashlytics.
 */
import { getCrashlytics, setUserId } from '@react-native-firebase/crashlytics'

export interface Crashlytics {
  setUserId(id: string): Promise<void>
}

export const crashlytics: Crashlytics = {
  async setUserId(id) {
    await setUserId(getCrashlytics(), id)
  },
}
