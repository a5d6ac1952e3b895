import { useEffect, useState } from 'react'

import { useAppDispatch } from '@/core/state'
import { getLanguageAsyncStorage, setLanguageAsyncStorage } from '@/core/storage/asyncStorage'
import { i18n, setLanguage } from '@/i18n/i18n'
import { languageCodes, languages, type LanguageCode } from '@/i18n/languages'
import { useLocale } from '@/i18n/useLocale'
import type { AppDispatch } from '@/store'

import { changeSettings } from './accountActions'

/** The first run on a phone keeps the language that it has started in. */
async function keepFirstLanguage(dispatch: AppDispatch): Promise<void> {
  if (await getLanguageAsyncStorage()) return
  void dispatch(changeSettings({ language: i18n.locale }))
  void setLanguageAsyncStorage(i18n.locale)
}

let lastChoice: LanguageCode | undefined

/** The one place from which the interface chooses its language. */
export function useLanguage() {
  const dispatch = useAppDispatch()
  const { locale } = useLocale()
  const [isLoading, setIsLoading] = useState(false)

  useEffect(() => {
    void keepFirstLanguage(dispatch)
  }, [dispatch])

  const getLocaleName = (code: LanguageCode) => languages[code].name

  const changeLocale = async (code: LanguageCode, saveToServer = true): Promise<void> => {
    const isSettled = lastChoice === undefined || lastChoice === locale
    lastChoice = code
    // Back to the present language while the server still hears of another one: it has to hear of this one, too.
    if (code === locale && isSettled) return
    setIsLoading(true)
    // The language changes here, whatever the server says to it.
    if (saveToServer) await dispatch(changeSettings({ language: code }))
    // The answer may be so slow that the user has chosen again on another screen.
    if (lastChoice === code) {
      void setLanguageAsyncStorage(code)
      setLanguage(code)
    }
    setIsLoading(false)
  }

  return {
    locale,
    localeName: getLocaleName(locale),
    languages: languageCodes,
    isLoading,
    getLocaleName,
    localeIsSelected: (code: LanguageCode) => code === locale,
    changeLocale,
  }
}
