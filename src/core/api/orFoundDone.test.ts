/*
 * Hands orFoundDone a request that has already failed, and checks whether its caller sees success
 * or the original error, by the kind of failure and by what the search finds.
 */
import { APIError, NetworkError } from '../errors'
import { orFoundDone } from './orFoundDone'

const refusal = (code: string) => new APIError({ code, message: 'No.', status_code: 400 })
const found = async () => true

test.each([
  ['a lost answer, and it is done', new NetworkError(), found, 'done'],
  ['a lost answer, and it is not done', new NetworkError(), async () => false, 'failed'],
  [
    'a lost answer, and nobody can tell',
    new NetworkError(),
    () => Promise.reject(new NetworkError()),
    'failed',
  ],
  ['a refusal', refusal('code_invalid'), found, 'failed'],
  ['the refusal of a second try, and it is done', refusal('process_expired'), found, 'done'],
])('%s', async (_, error, isDone, outcome) => {
  const request = orFoundDone(Promise.reject(error), { isDone, refusalOfRepeat: 'process_expired' })
  // Compared by identity: any other error, such as the search's own, comes out as itself and fails
  // the row.
  expect(await request.then(() => 'done').catch((thrown) => (thrown === error ? 'failed' : thrown))).toBe(
    outcome,
  )
})
