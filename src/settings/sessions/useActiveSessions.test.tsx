import { act, renderHook, waitFor } from '@testing-library/react-native'

import { answerRequests, type TestAnswer } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { store } from '@/store'
import { withStore } from '@/ui/testing/withStore'

import { useActiveSessions } from './useActiveSessions'

jest.mock('@/core/hooks/useIsInFront', () => ({ useIsInFront: () => true }))

test('a late list brings no ended session back', async () => {
  phone.reset()
  const answers: ((answer: TestAnswer) => void)[] = []
  answerRequests(() => new Promise((resolve) => answers.push(resolve)))
  const answer = (request: number, ...ids: string[]) =>
    act(() => answers[request]?.({ body: { sessions: ids.map((id) => ({ id })) } }))

  const { result } = await renderHook(useActiveSessions, { wrapper: withStore(store) })
  await act(() => result.current.reload())
  await waitFor(() => expect(answers).toHaveLength(2))
  await answer(1, 'own')
  await waitFor(() => expect(result.current.sessions).toHaveLength(1))
  await answer(0, 'own', 'ended')
  expect(result.current).toMatchObject({ loading: false, sessions: [{ id: 'own' }] })
})
