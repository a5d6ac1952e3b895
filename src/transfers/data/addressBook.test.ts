import { read } from '@/core/api/readers'
import { getError } from '@/core/errors'
import { answerRequests } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { store } from '@/store'

import {
  addWalletAddress,
  deleteWalletAddress,
  fetchWalletAddresses,
  tfaConfirmationAddWalletAddress,
} from './addressBookActions'
import { addressBookEntry, isEntryOf } from './addressBookRecords'
import { formatAddress } from './formatAddress'

beforeEach(() => phone.reset())

async function fetchAnswered(status: number, body: unknown) {
  answerRequests(() => ({ status, body }))
  await store.dispatch(fetchWalletAddresses())
  return store.getState().addressBookStore
}

test('a failed fetch keeps the entries, and an empty answer is an empty book', async () => {
  await fetchAnswered(200, [{ id: 'a1', currency: 'xrp', label: 'Family', address_tag: 0 }, 'junk'])
  const { addresses, errors } = await fetchAnswered(500, {})
  expect(addresses).toMatchObject([{ id: 'a1', address_tag: '0' }])
  expect(errors.addresses).not.toBe('')

  expect(await fetchAnswered(200, null)).toMatchObject({ addresses: [], errors: { addresses: '' } })
})

test('a list from before a deletion brings no entry back', async () => {
  const { addresses } = await fetchAnswered(200, [{ id: 'a1', currency: 'xrp', label: 'Family' }])
  store.dispatch(fetchWalletAddresses.pending('before'))
  store.dispatch(fetchWalletAddresses.pending('after'))
  store.dispatch(fetchWalletAddresses.fulfilled([], 'after'))
  store.dispatch(fetchWalletAddresses.fulfilled(addresses, 'before'))
  expect([addresses.length, store.getState().addressBookStore.addresses]).toEqual([1, []])
})

test('a failure is not told once a later request has brought the list', async () => {
  store.dispatch(fetchWalletAddresses.pending('before'))
  await fetchAnswered(200, [])
  store.dispatch(fetchWalletAddresses.rejected(null, 'before', undefined, getError('late')))
  expect(store.getState().addressBookStore.errors.addresses).toBe('')
})

test.each([
  { holds: 'it', tag: '7', outcome: 'fulfilled' },
  { holds: 'another one', tag: '8', outcome: 'rejected' },
])('without a clear answer an address is added if the book holds $holds', async ({ tag, outcome }) => {
  const route = { currency: 'xrp', label: 'Office', gate: 'ripple' }
  const book = [{ id: 'a9', ...route, wallet_address: 'r8ae', address_tag: tag }]
  answerRequests(({ path }) => ({
    body: path.endsWith('/address-book') ? book : {},
    status: path.endsWith('/totp-auth') ? 500 : 200,
  }))
  const details = { wallet_address: 'r8ae', destination_tag: '7' }
  const added = await store.dispatch(addWalletAddress({ ...route, details }))
  const confirmed = await store.dispatch(tfaConfirmationAddWalletAddress({ token: '1', tracking_id: 't1' }))
  expect([added, confirmed].map(({ meta }) => meta.requestStatus)).toEqual([outcome, outcome])
})

test('another sort code or name is another entry', async () => {
  const account = { account_number: '55779911', sort_code: '200052' }
  const asked = { currency: 'gbp', label: 'Bank', gate: 'fps', details: account }
  const entry = read(addressBookEntry, { ...asked, ...account, id: 'a6' })
  const others = [
    { ...entry, sort_code: '200053' },
    { ...entry, label: 'Old bank' },
  ]
  expect([entry, ...others].map((one) => isEntryOf(asked, one))).toEqual([true, false, false])
})

test.each(['', '../whitelisting'])('the id "%s" deletes nothing', async (address_id) => {
  const server = jest.fn(() => ({ body: {} }))
  answerRequests(server)
  const outcome = await store.dispatch(deleteWalletAddress({ address_id }))
  expect(deleteWalletAddress.rejected.match(outcome)).toBe(true)
  expect(server).not.toHaveBeenCalled()
})

test('an address is shortened from 21 characters on', () => {
  expect(formatAddress('0123456789abcdefghij')).toBe('0123456789abcdefghij')
  expect(formatAddress('0123456789-abcdefghij')).toBe('0123456789...abcdefghij')
})
