/*
 * Checks the finance requests through canned answers: the paths they build, the answers they
 * refuse and what a lost session does to storage. The phone is reset before each test, so no
 * stored session carries over.
 */
import { hasAuthStorage, ENames, setSecureStorage } from '@/core/storage/secureStorage'
import { answerRequests } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { store } from '@/store'

import { FinanceAPI, FinanceBaseAPI } from './FinanceAPI'

beforeEach(() => phone.reset())

test('a deposit address is asked for by network and currency', async () => {
  const paths: string[] = []
  answerRequests(({ path }) => {
    paths.push(path)
    return { body: { deposit_address: 'r8ae', destination_tag: '', details_alternative: '' } }
  })
  const api = await FinanceAPI.open(store.dispatch)
  expect(await api.getCryptoDepositAddressWithGate('xrp', 'ripple')).toEqual({
    walletAddress: 'r8ae',
    destinationTag: '',
    memo: null,
    detailsAlternative: null,
  })
  // The network comes before the currency in the path, the reverse of the argument order.
  expect(paths).toEqual(['/api/finance/payment-instructions/crypto/deposit/ripple/xrp'])

  for (const code of ['', '../btc', 'b tc', 'ß']) {
    await expect(api.fetchBalance(code)).rejects.toThrow()
  }
  // Still one path: the codes above were rejected before any request went out.
  expect(paths).toHaveLength(1)
})

test('a code has not been taken where the answer neither ends the withdrawal nor names a step', async () => {
  answerRequests(() => ({ body: {} }))
  const api = await FinanceAPI.open(store.dispatch)
  await expect(api.totpConfirmWithdrawalRequest('p1', '123456')).rejects.toThrow()
})

test.each([
  [FinanceBaseAPI, true],
  [FinanceAPI, false],
])('after "not_authenticated" to %p the session stands: %s', async (Family, stands) => {
  // A session has to be stored first, or there would be nothing to keep or lose. Both classes then
  // make the same call, so only their handling of the 401 differs.
  await setSecureStorage(ENames.sid, 'session-1')
  answerRequests(() => ({ status: 401, body: { error: { code: 'not_authenticated' } } }))
  const api = await Family.open(store.dispatch)
  await expect(api.fetchConfig()).rejects.toThrow()
  expect(await hasAuthStorage()).toBe(stands)
})
