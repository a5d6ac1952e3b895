import { inBrowser } from '@/device/preview/browser'
import { call } from '@/device/preview/call'
import { phoneColors } from '@/device/preview/colors'
import type { Splash } from '@/device/splash'

/** Covers the app until `hide()`, so that a forgotten call is seen here, too. */
let cover: HTMLElement | undefined

export const splash: Splash = {
  keep: () =>
    call('splash', 'keep', [], () => {
      if (!inBrowser || cover) return
      cover = document.createElement('div')
      cover.dataset.splash = ''
      const background = phoneColors() === 'dark' ? '#000' : '#fff'
      cover.style.cssText = `position: fixed; inset: 0; z-index: 2147483647; background: ${background}`
      document.body.append(cover)
    }),
  hide: () =>
    call('splash', 'hide', [], () => {
      cover?.remove()
      cover = undefined
    }),
}
