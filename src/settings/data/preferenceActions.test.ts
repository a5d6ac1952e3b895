import { answerRequests, type TestAnswer } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { store } from '@/store'

import { changeDefaultCurrency } from './preferenceActions'

test('the display currency is the last one chosen, in whatever order the answers come', async () => {
  phone.reset()
  const answers: ((answer: TestAnswer) => void)[] = []
  answerRequests(() => new Promise((resolve) => answers.push(resolve)))
  const changes = ['gbp', 'usd'].map((code) => store.dispatch(changeDefaultCurrency(code)))
  while (answers.length < 2) await new Promise((resolve) => setTimeout(resolve))
  for (const request of [1, 0]) {
    answers[request]?.({ body: {} })
    await changes[request]
  }
  expect(store.getState().applicationStore.defaultCurrency).toBe('usd')
})
