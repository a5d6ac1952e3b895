import { loadAsync } from 'expo-font'

import { i18n } from '@/i18n/i18n'
import { languageOf } from '@/i18n/languages'
import GeistBold from '@assets/fonts/Geist-Bold.ttf'
import GeistMedium from '@assets/fonts/Geist-Medium.ttf'
import GeistRegular from '@assets/fonts/Geist-Regular.ttf'
import InterBold from '@assets/fonts/Inter-Bold.ttf'
import InterMedium from '@assets/fonts/Inter-Medium.ttf'
import InterRegular from '@assets/fonts/Inter-Regular.ttf'
import NotoSansJPBold from '@assets/fonts/NotoSansJP-Bold.ttf'
import NotoSansJPMedium from '@assets/fonts/NotoSansJP-Medium.ttf'
import NotoSansJPRegular from '@assets/fonts/NotoSansJP-Regular.ttf'

export enum EFonts {
  regular = 'regular',
  medium = 'medium',
  bold = 'bold',
  monospace = 'monospace',
}

export type FontName = `${EFonts}`

/** Japanese glyphs are taller than the line heights of the other typefaces. */
const JAPANESE_LINE_HEIGHT = 1.448

const files = {
  'fivo-regular': GeistRegular,
  'fivo-medium': GeistMedium,
  'fivo-bold': GeistBold,
  'inter-regular': InterRegular,
  'inter-medium': InterMedium,
  'inter-bold': InterBold,
  'noto-sans-jp-regular': NotoSansJPRegular,
  'noto-sans-jp-medium': NotoSansJPMedium,
  'noto-sans-jp-bold': NotoSansJPBold,
}

export function initFonts(): Promise<void> {
  return loadAsync(files)
}

/** The three of the current language, which is all that the first screen has to wait for. */
export function initLanguageFonts(): Promise<void> {
  const prefix = `${typefaceOf(i18n.locale)}-`
  return loadAsync(Object.fromEntries(Object.entries(files).filter(([family]) => family.startsWith(prefix))))
}

/**
 * The family of a weight in the current language. A component that draws with it gives the locale of
 * `useLocale`, so that it changes with the language.
 */
export function resolveFont(font: FontName, locale: string = i18n.locale): string {
  return font === EFonts.monospace ? resolveMonospaceFontName('android') : resolveFontName(locale, font)
}

export function resolveFontName(locale: string, font: FontName): string {
  return `${typefaceOf(locale)}-${font}`
}

function typefaceOf(locale: string): string {
  return languageOf(locale)?.typeface ?? 'inter'
}

export function resolveMonospaceFontName(platform: string): string {
  return platform === 'ios' ? 'ui-monospace' : 'monospace'
}

export function isJapaneseFont(family: string): boolean {
  return family.startsWith('noto-sans-jp-')
}

export function resolveFontLineHeight(
  platform: string,
  family: string,
  fontSize: number,
  lineHeight: number | undefined,
): number | undefined {
  const phone = platform === 'ios' || platform === 'android'
  if (!phone || lineHeight === undefined || !isJapaneseFont(family)) return lineHeight
  return Math.max(lineHeight, Math.ceil(fontSize * JAPANESE_LINE_HEIGHT))
}
