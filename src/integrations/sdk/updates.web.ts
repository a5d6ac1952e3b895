import { call } from '@/device/preview/call'
import { restartApp } from '@/device/preview/lifetime'
import { changeSettings, settings } from '@/device/preview/settings'

import type { Updates } from './updates'

export const updates: Updates = {
  check: () => call('updates', 'check', [], () => settings().update),
  download: () => call('updates', 'download', [], () => {}),
  restart: () =>
    call('updates', 'restart', [], () => {
      changeSettings({ update: false })
      restartApp()
    }),
}
