import { i18n } from '@/i18n/i18n'

/** What a refused social sign-in tells the user. The code may come from a link: only our own texts are shown. */
export function socialErrorText(code: string): string {
  return i18n.find(`api-errors.${code}`) || i18n.t('errors.unknown')
}
