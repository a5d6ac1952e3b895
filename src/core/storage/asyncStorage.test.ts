/*
 * Checks the cached entries against the key-value store, with the preview phone reset before each
 * test. Writes that merge into the data record and its removal share one queue, so they take
 * effect in the order of the calls. The other cases cover a change of user, unreadable entries and
 * the sign-out.
 */
import { keyValueStore } from '@/device/keyValueStore'
import { phone } from '@/device/preview/phone'
import type { AccountRecord } from '@/session/accountRecord'

import {
  clearAsyncStorage,
  getDataAsyncStorage,
  getDismissedPromoBannersAsyncStorage,
  getFirstOpenSentAsyncStorage,
  getThemeAsyncStorage,
  getZeroStateSkippedAsyncStorage,
  removeDataAsyncStorage,
  setDataAsyncStorage,
  setFirstOpenSentAsyncStorage,
  setZeroStateSkippedAsyncStorage,
} from './asyncStorage'

/**
 * The merge compares accounts by id alone, so the cast stands in for the other members.
 */
const account = (id: string) => ({ id }) as AccountRecord

beforeEach(() => phone.reset())

test('writes to the cached record at the same time all arrive', async () => {
  // Each of these reads an entry, merges its patch and stores the whole again. Outside a queue,
  // several could start from the same empty record, and the last would erase the others.
  await Promise.all([
    setDataAsyncStorage({ account: account('1') }),
    setDataAsyncStorage({ devicePushToken: 'token' }),
    setDataAsyncStorage({ total_value: null }),
    setZeroStateSkippedAsyncStorage({ wallet: true }),
    setZeroStateSkippedAsyncStorage({ earn: true }),
  ])
  expect(await getDataAsyncStorage()).toEqual({
    account: { id: '1' },
    devicePushToken: 'token',
    total_value: null,
  })
  expect(await getZeroStateSkippedAsyncStorage()).toEqual({ wallet: true, earn: true })
})

test('nobody finds the balances of the user before', async () => {
  await setDataAsyncStorage({ account: account('1'), balances: {} })
  await setDataAsyncStorage({ account: account('1'), total_value: null })
  expect(await getDataAsyncStorage()).toHaveProperty('balances')

  // The stored id is 1 and the new one 2, so the patch replaces the record instead of joining it.
  await setDataAsyncStorage({ account: account('2') })
  expect(await getDataAsyncStorage()).toEqual({ account: { id: '2' } })
})

test('balances that arrive ahead of the account stay', async () => {
  // With no account stored there is nothing to differ from, so the account that follows is merged
  // in.
  await setDataAsyncStorage({ balances: {} })
  await setDataAsyncStorage({ account: account('1') })
  expect(await getDataAsyncStorage()).toEqual({ account: { id: '1' }, balances: {} })
})

test('a removal is not undone by a write that began before it', async () => {
  // Not awaited yet, so that the removal queues up behind a write still under way.
  const write = setDataAsyncStorage({ account: account('1') })
  await removeDataAsyncStorage()
  await write
  expect(await getDataAsyncStorage()).toBeNull()
})

test('what cannot be read counts as absent', async () => {
  await keyValueStore.set('data', '{broken')
  // Valid JSON but no array, which the getter turns into an empty list.
  await keyValueStore.set('dismissedPromoBanners', '{}')
  expect(await getDataAsyncStorage()).toBeNull()
  expect(await getDismissedPromoBannersAsyncStorage()).toEqual([])
  expect(await getThemeAsyncStorage()).toBe('automatic')
  expect(await getFirstOpenSentAsyncStorage()).toBe(false)
  await setFirstOpenSentAsyncStorage()
  expect(await keyValueStore.get('firstOpenSent')).toBe('true')
})

test('signing out removes what is the user’s, past every failure, and keeps what is the phone’s', async () => {
  const mine = [
    'data',
    'hiddenBalances',
    'url',
    'exploreProducts',
    'zeroStateSkipped',
    'recommendedDismissed',
    'push-notification-link',
    'accountId',
  ]
  const phones = ['language', 'theme', 'firstOpenSent', 'intercomUser']
  for (const key of [...mine, ...phones]) await keyValueStore.set(key, '1')
  // Only the first removal fails, the one of the data entry. Its error is swallowed and the rest
  // still run, so that entry alone keeps its value.
  const remove = jest.spyOn(keyValueStore, 'remove').mockRejectedValueOnce(new Error('busy'))

  await clearAsyncStorage()
  remove.mockRestore()
  expect(await Promise.all(mine.map(keyValueStore.get))).toEqual(['1', ...mine.slice(1).map(() => null)])
  expect(await Promise.all(phones.map(keyValueStore.get))).toEqual(phones.map(() => '1'))
})
