import { useEffect, useState } from 'react'

import { getLanguageAsyncStorage, setLanguageAsyncStorage } from '@/core/asyncStorage'
import { useAppDispatch } from '@/core/state'
import { getLocale, setLanguage } from '@/i18n/i18n'
import { languages, type LanguageCode } from '@/i18n/languages'
import { useLocale } from '@/i18n/useLocale'
import type { AppDispatch } from '@/store'

import { changeSettings } from './accountActions'

/** Applies the language chosen at start; the first run on a phone keeps that choice. */
async function adoptLanguage(dispatch: AppDispatch): Promise<void> {
  const code = await getLocale()
  setLanguage(code)
  if (await getLanguageAsyncStorage()) return
  void dispatch(changeSettings({ language: code }))
  void setLanguageAsyncStorage(code)
}

/** The one place from which the interface chooses its language. */
export function useLanguage() {
  const dispatch = useAppDispatch()
  const { locale, t } = useLocale()
  const [isLoading, setIsLoading] = useState(false)

  useEffect(() => {
    void adoptLanguage(dispatch)
  }, [dispatch])

  const getLocaleName = (code: LanguageCode) => t(`language.codes.${code}`)

  const changeLocale = async (code: LanguageCode, saveToServer = true): Promise<void> => {
    if (code === locale) return
    setIsLoading(true)
    // The language changes here, whatever the server says to it.
    if (saveToServer) await dispatch(changeSettings({ language: code }))
    void setLanguageAsyncStorage(code)
    setLanguage(code)
    setIsLoading(false)
  }

  return {
    locale,
    localeName: getLocaleName(locale),
    languages,
    isLoading,
    getLocaleName,
    localeIsSelected: (code: LanguageCode) => code === locale,
    changeLocale,
  }
}
