import { inBrowser } from '@/device/preview/browser'
import { call } from '@/device/preview/call'
import type { SystemBars } from '@/device/systemBars'

export const systemBars: SystemBars = {
  set: (colors) =>
    call('systemBars', 'set', [colors], () => {
      if (inBrowser) document.body.style.backgroundColor = colors.background
    }),
}
