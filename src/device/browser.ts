import { openBrowserAsync } from 'expo-web-browser'
import { AppState } from 'react-native'

export interface Browser {
  /** Opens the address in the in-app browser and completes when the user is back in the app. */
  open(address: string): Promise<void>
}

export const browser: Browser = {
  async open(address) {
    // On Android the library answers as soon as the browser is open.
    const back = nextActive()
    try {
      await openBrowserAsync(address)
      await back.reached
    } finally {
      back.stop()
    }
  },
}

function nextActive() {
  let stop = () => {}
  const reached = new Promise<void>((resolve) => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') resolve()
    })
    stop = () => subscription.remove()
  })
  return { reached, stop }
}
