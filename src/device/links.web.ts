import type { Links } from '@/device/links'
import { call } from '@/device/preview/call'
import { settings } from '@/device/preview/settings'
import { showAddress } from '@/device/preview/showAddress'

export const links: Links = {
  open: (address) =>
    call('links', 'open', [address], () => {
      if (!address) throw new Error('Invalid URL: cannot be empty')
      const [, scheme = ''] = /^([a-z][a-z\d+.-]*):/i.exec(address) ?? []
      if (!settings().schemes.includes(scheme.toLowerCase())) {
        throw new Error(`Could not open URL '${address}': No Activity found to handle Intent`)
      }
      // Done as soon as the other app is open.
      void showAddress('links', address)
    }),
  openSettings: () =>
    call('links', 'openSettings', [], () => {
      void showAddress('links', 'Settings')
    }),
}
