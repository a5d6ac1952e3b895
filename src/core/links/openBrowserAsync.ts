import { browser } from '@/device/browser'

/** Shows a page in the in-app browser; completes when the user is back. */
export function openBrowserAsync(address: string): Promise<void> {
  return browser.open(address)
}
