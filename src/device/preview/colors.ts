import { inBrowser } from '@/device/preview/browser'
import { onNewPhone } from '@/device/preview/lifetime'
import { onSettingsChange, settings } from '@/device/preview/settings'

type Colors = 'light' | 'dark'

const dark = inBrowser ? window.matchMedia('(prefers-color-scheme: dark)') : undefined
const listeners = new Set<(colors: Colors) => void>()
let override: Colors | 'unspecified' = 'unspecified'
let reported = phoneColors()

/** What the app asked for, else the setting, else the browser's. */
export function phoneColors(): Colors {
  if (override !== 'unspecified') return override
  return settings().colorScheme ?? (dark?.matches ? 'dark' : 'light')
}

export function overrideColors(colors: Colors | 'unspecified'): void {
  override = colors
  report()
}

export function onColors(f: (colors: Colors) => void): () => void {
  listeners.add(f)
  return () => void listeners.delete(f)
}

onSettingsChange(report)
onNewPhone(() => overrideColors('unspecified'))
dark?.addEventListener('change', report)

function report() {
  const colors = phoneColors()
  if (colors === reported) return
  reported = colors
  for (const listener of [...listeners]) listener(colors)
}
