import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen'

/** Repeated calls are harmless. */
export interface Splash {
  /** Leaves the start picture up until `hide`. */
  keep(): Promise<void>
  hide(): Promise<void>
}

export const splash: Splash = {
  async keep() {
    setOptions({ duration: 0 })
    await preventAutoHideAsync()
  },
  hide: hideAsync,
}
