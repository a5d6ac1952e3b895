import { inBrowser } from '@/device/preview/browser'
import { ask } from '@/device/preview/dialogs'

/** Shows an address in front of the app, with its page if it is of our own origin, until it is closed. */
export async function showAddress(service: string, address: string): Promise<void> {
  const ours = inBrowser && URL.canParse(address) && new URL(address).origin === window.location.origin
  await ask({
    service,
    title: address,
    choices: ['Close'],
    dismiss: 'Close',
    covers: true,
    ...(ours && { page: address }),
  })
}
