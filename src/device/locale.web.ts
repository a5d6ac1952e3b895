import type { Locale } from '@/device/locale'
import { inBrowser } from '@/device/preview/browser'
import { record } from '@/device/preview/calls'
import { settings } from '@/device/preview/settings'

const rightToLeft = new Set(['ar', 'dv', 'fa', 'he', 'ku', 'ps', 'sd', 'ug', 'ur', 'yi'])

export const locale: Locale = {
  first() {
    const tag = settings().locale ?? (inBrowser ? navigator.language : 'en')
    const [language = ''] = tag.toLowerCase().split('-')
    return { tag: tag || 'en', rtl: rightToLeft.has(language) }
  },
  mirror(rtl) {
    record('locale', 'mirror', [rtl])
    if (inBrowser) document.documentElement.dir = rtl ? 'rtl' : 'ltr'
  },
}
