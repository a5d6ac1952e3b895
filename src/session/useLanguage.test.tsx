import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { Provider } from 'react-redux'

import { getLanguageAsyncStorage } from '@/core/storage/asyncStorage'
import { answerRequests, type TestAnswer } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { i18n, setLanguage } from '@/i18n/i18n'
import { store } from '@/store'

import { useLanguage } from './useLanguage'

const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>

test.each(['fr', 'en'] as const)(
  'the language chosen last stays, however late the server answers to an earlier choice: %s',
  async (last) => {
    phone.reset()
    setLanguage('en')
    let answerLate = (_: TestAnswer) => {}
    const told: string[] = []
    answerRequests(({ body }) => {
      const { language } = body as { language: string }
      told.push(language)
      return language === 'de' ? new Promise((resolve) => (answerLate = resolve)) : {}
    })
    const first = await renderHook(useLanguage, { wrapper })
    let german: Promise<void> | undefined
    await act(async () => {
      german = first.result.current.changeLocale('de')
    })
    const second = await renderHook(useLanguage, { wrapper })
    await act(() => second.result.current.changeLocale(last))
    await act(async () => {
      answerLate({})
      await german
    })
    expect([i18n.locale, await getLanguageAsyncStorage(), told.at(-1)]).toEqual([last, last, last])
  },
)
