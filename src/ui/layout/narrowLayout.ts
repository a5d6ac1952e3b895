import { getLanguageCode } from '@/i18n/languages'

/** Japanese labels do not fit side by side on a phone: up to this width their buttons stand one above another. */
export const NARROW_LAYOUT_MAX_WIDTH = 480

export function shouldUseJapaneseNarrowLayout(locale: string, windowWidth: number): boolean {
  return getLanguageCode(locale) === 'ja' && windowWidth <= NARROW_LAYOUT_MAX_WIDTH
}
