/*
 * Hands the address to the preview's showAddress, whose result goes back through call.
 */
import type { Browser } from '@/device/browser'
import { call } from '@/device/preview/call'
import { showAddress } from '@/device/preview/showAddress'

export const browser: Browser = {
  open: (address) => call('browser', 'open', [address], () => showAddress('browser', address)),
}
