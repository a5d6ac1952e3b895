import { checkForUpdateAsync, fetchUpdateAsync, isEnabled, reloadAsync } from 'expo-updates'

export interface Updates {
  /** Whether a newer version of the app's own code waits on the update server. */
  check(): Promise<boolean>
  download(): Promise<void>
  /** Starts the app again, with the version downloaded. */
  restart(): Promise<void>
}

export const updates: Updates = {
  // The library throws where no update server is configured, as in development.
  check: async () => isEnabled && (await checkForUpdateAsync()).isAvailable,
  async download() {
    await fetchUpdateAsync()
  },
  restart: () => reloadAsync(),
}
