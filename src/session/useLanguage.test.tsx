import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { Provider } from 'react-redux'

import { getLanguageAsyncStorage } from '@/core/storage/asyncStorage'
import { answerRequests, type TestAnswer } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { i18n } from '@/i18n/i18n'
import { store } from '@/store'

import { useLanguage } from './useLanguage'

const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>

test('the language chosen last stays, however late the server answers to an earlier choice', async () => {
  phone.reset()
  let answerLate = (_: TestAnswer) => {}
  answerRequests(({ body }) =>
    (body as { language: string }).language === 'de' ? new Promise((resolve) => (answerLate = resolve)) : {},
  )
  const first = await renderHook(useLanguage, { wrapper })
  let german: Promise<void> | undefined
  await act(async () => {
    german = first.result.current.changeLocale('de')
  })
  const second = await renderHook(useLanguage, { wrapper })
  await act(() => second.result.current.changeLocale('fr'))
  await act(async () => {
    answerLate({})
    await german
  })
  expect(i18n.locale).toBe('fr')
  expect(await getLanguageAsyncStorage()).toBe('fr')
})
