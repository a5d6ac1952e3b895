/*
 * Runs the card state inside the app's real store, with requests met by the answers that a test
 * sets up beforehand. A test usually lists some cards, dispatches one or more thunks, and then
 * reads the store or the outcome of the thunk. The store is shared, so it is cleared before each
 * test. Much of the file concerns answers that fail, come late or are lost: whether an order or a
 * change counts as done is then settled by what a later read of the cards shows.
 */
import { clearAuthStorage, ENames, setSecureStorage } from '@/core/storage/secureStorage'
import { answerRequests, type TestAnswer } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { clear } from '@/session/authSlice'
import { store } from '@/store'

import {
  createCard,
  fetchCardDetails,
  fetchCardPreview,
  fetchCards,
  fetchSpendLimit,
  freezeCard,
  reissueCard,
  revealCard,
  setPin,
  terminateCard,
  unfreezeCard,
  updateSpendLimit,
  updateWallet,
} from './cardActions'
import type { CardIntent } from './CardAPI'
import { selectCanCreateNewCard, selectVisibleCards } from './cardSelectors'
import { setApplicationDraft, setSelectedCard } from './cardSlice'

const { dispatch } = store
/**
 * Reads the store anew at each call. A state that a test has kept is a snapshot, which later
 * dispatches do not alter, so it can be compared by identity.
 */
const state = () => store.getState().cardStore
const ids = () => state().cards.map(({ id }) => id)

const card = (id: string, status = 'ACTIVE') => ({ id, status, last4: '4242' })
const intent = (asset: string): CardIntent => ({
  type: 'VIRTUAL',
  name: 'Virtual Card',
  wallet_assets: [asset],
})
const preview = (asset: string) => ({ operation_id: `op-${asset}`, card_price: { asset, amount: '5' } })
/**
 * Gives one and the same result to whatever is requested, so a single call can serve two different
 * thunks if its object has the fields of both.
 */
const answer = (result: unknown) => answerRequests(() => ({ body: { result } }))

/**
 * The answer is set before the request goes out and stays in place afterwards, so a test that
 * needs another one has to set it itself.
 */
async function list(...cards: object[]) {
  answer({ cards, application: null })
  await dispatch(fetchCards())
}

beforeEach(() => {
  phone.reset()
  dispatch(clear())
})

// Cards a and b are listed first and b is selected. In the second case b comes back as DELETED and
// a is gone, so the selection passes over x and b, both terminated, and lands on c.
test.each([
  ['stays wherever it is listed', [card('c'), card('a'), card('b')], 'b'],
  ['goes to the first card that is left', [card('x', 'DELETED'), card('b', 'DELETED'), card('c')], 'c'],
  ['ends with the last card', [card('b', 'DELETED')], null],
])('the selection %s', async (_, cards, selected) => {
  await list(card('a'), card('b'))
  dispatch(setSelectedCard('b'))
  await list(...cards)
  expect(state().selectedCardId).toBe(selected)
})

// The entry without an id is dropped, which leaves a, b and c. Two of these are visible, below the
// limit of three, so another card may be created.
test('terminated cards are held, but neither shown nor counted; a card of an unknown status is', async () => {
  await list(card('a'), card('b', 'DELETED'), card('c', 'SHIPPED'), { status: 'ACTIVE' })
  expect(ids()).toEqual(['a', 'b', 'c'])
  expect(selectVisibleCards(store.getState())).toMatchObject([{ id: 'a', type: 'VIRTUAL' }, { id: 'c' }])
  expect(selectCanCreateNewCard(store.getState())).toBe(true)

  // An expired card still counts: a, b and c make three, which reaches the limit.
  await list(card('a'), card('b', 'EXPIRED'), card('c'))
  expect(selectCanCreateNewCard(store.getState())).toBe(false)
})

test('a failure leaves what is known', async () => {
  await list(card('a'))
  // A success without a list of cards is a failure too, and must not be taken for an empty list,
  // which would clear the selection.
  answer({})
  await dispatch(fetchCards())
  expect(state()).toMatchObject({ selectedCardId: 'a', loadingState: { cards: false } })
  expect(state().errors.cards).not.toBeNull()
})

test('an order selects its card once, and uses up preview and answers', async () => {
  await list(card('a'), card('b'))
  dispatch(setApplicationDraft({ occupation: '00-0000' }))
  answer(preview('USDC'))
  await dispatch(fetchCardPreview(intent('USDC')))

  // The order is answered with a card that the list holds already, so b must be selected without
  // being added a second time.
  answer({ card: card('b') })
  await dispatch(createCard({ operation_id: 'op-USDC', ...intent('USDC') }))

  expect(ids()).toEqual(['a', 'b'])
  expect(state()).toMatchObject({
    selectedCardId: 'b',
    cardPreview: null,
    applicationDraft: { occupation: null },
  })
})

// After a failed order the cards are read again. With b among them the order succeeds after all;
// without it the order's own error stands. A null result makes the list unreadable: a 500 then
// turns into a network error, as the order may have been taken, while a 400 is a refusal and keeps
// its code.
test.each([
  ['is in the list, it was made', 500, { cards: [card('a'), card('b')] }, undefined],
  ['is not in the list, it was not', 500, { cards: [card('a')] }, 'broken'],
  ['cannot be looked for, nobody knows', 500, null, 'network_error'],
  ['cannot be looked for, a refusal stays one', 400, null, 'broken'],
])('where an order fails and its card %s', async (_, status, now, code) => {
  await list(card('a'))
  answerRequests(({ path }) =>
    path.endsWith('create')
      ? { status, body: { error: { code: 'broken', message: 'Broken.' } } }
      : { body: { result: now } },
  )
  const outcome = await dispatch(createCard({ operation_id: 'op-USDC', ...intent('USDC') }))
  expect(createCard.rejected.match(outcome) ? outcome.payload?.get('code') : undefined).toBe(code)
  expect(ids()).toEqual(code ? ['a'] : ['a', 'b'])
})

const order = () => dispatch(createCard({ operation_id: 'op-USDC', ...intent('USDC') }))
test.each([
  ['an order', order, 'create'],
  ['an order that is looked for', order, 'list'],
  ['a freeze that is looked for', () => dispatch(freezeCard({ card_id: 'a' })), 'list'],
])('the failure of %s has nothing to say once the user has signed out', async (_, send, late) => {
  await setSecureStorage(ENames.sid, 'session')
  await list(card('a'))
  answerRequests(async ({ path }) => {
    if (path.endsWith(late)) await clearAuthStorage()
    return { status: 500, body: { error: { code: 'broken', message: 'Broken.' } } }
  })
  expect((await send()).payload).toMatchObject({ message: '' })
})

test.each([
  ['was taken, that is the card', [card('a'), card('b')], ['a', 'b']],
  ['was not taken, another one is placed', [card('a')], ['a', 'c']],
  ['still cannot be looked for, no other is placed', null, ['a']],
])('where an order without an answer %s', async (_, now, held) => {
  await list(card('a'))
  const order = (asset: string) => dispatch(createCard({ operation_id: `op-${asset}`, ...intent(asset) }))
  // Both orders fail, and so does the look for their cards. The first one stays on record as
  // unanswered, and the second does not replace it.
  answerRequests(() => ({ status: 500, body: {} }))
  await order('USDC')
  await order('USDT')

  // The list can be read now, except in the last case, where now is null. The new order has to
  // settle the old one first: if b is found, no card c is made; if it is not, the order goes out
  // and brings c.
  answerRequests(({ path }) => ({
    body: {
      result: path.endsWith('create') ? { card: card('c') } : now && { cards: now, application: null },
    },
  }))
  await order('USDT')
  expect(ids()).toEqual(held)
})

const a = { card_id: 'a' }
const limit = (amount: string) => ({ amount: { asset: 'USD', amount }, frequency: 'DAILY' as const })

test.each([
  ['a PIN', setPin({ ...a, session_id: 's', encrypted_pin: { iv: '', data: '' } })],
  ['a wallet', updateWallet({ ...a, wallet_assets: ['USDT'] })],
  ['a freeze', freezeCard(a)],
  ['an unfreeze', unfreezeCard(a)],
  ['a termination', terminateCard(a)],
])('%s has not been taken where the answer has no result', async (_, request) => {
  answerRequests(() => ({ body: {} }))
  expect(await dispatch(request)).toMatchObject({ meta: { requestStatus: 'rejected' } })
})

test.each([
  ['a freeze', freezeCard(a), card('a', 'FROZEN')],
  ['a termination', terminateCard(a), card('a', 'DELETED')],
  [
    'a wallet',
    updateWallet({ ...a, wallet_assets: ['USDT'] }),
    { ...card('a'), balance: { asset: 'USDT', amount: '1' } },
  ],
  ['a spending limit', updateSpendLimit({ ...a, limits: [limit('500')] }), card('a')],
])('%s whose answer was lost is found on its card, or has failed', async (_, request, changed) => {
  // Each request is run twice, once with the change visible on the card and once without it, since
  // a lost answer can mean either.
  for (const [found, requestStatus] of [
    [changed, 'fulfilled'],
    [card('a'), 'rejected'],
  ]) {
    // Compared by identity, because in the row of the spending limit both cards look alike and the
    // limits alone differ. There 500 was asked for and 500.00 is found, which must count as the
    // same amount; 250 must not.
    const limits = found === changed ? [limit('500.00')] : [limit('250')]
    answerRequests(({ path }) =>
      /list$|limit.get$/.test(path)
        ? { body: { result: { cards: [found], application: null, limits } } }
        : { status: 500, body: {} },
    )
    expect(await dispatch(request)).toMatchObject({ meta: { requestStatus } })
  }
})

test('a preview that comes late does not replace that of the asset chosen since', async () => {
  const late = Promise.withResolvers<TestAnswer>()
  // The USDT request hangs until the test releases it, so the USDC request, though started second,
  // is answered first.
  answerRequests(({ body }) =>
    JSON.stringify(body).includes('USDT') ? late.promise : { body: { result: preview('USDC') } },
  )
  const first = dispatch(fetchCardPreview(intent('USDT')))
  await dispatch(fetchCardPreview(intent('USDC')))
  late.resolve({ body: { result: preview('USDT') } })
  await first

  expect(state().cardPreview).toMatchObject({ asset: 'USDC', operation_id: 'op-USDC' })
  expect(state().loadingState.cardPreview).toBe(false)
})

test('what was asked for before a card was frozen does not thaw it', async () => {
  const says = (status: string): TestAnswer => ({
    body: { result: { ...card('a', status), cards: [card('a', status)], application: null } },
  })
  const load = () => Promise.all([dispatch(fetchCards()), dispatch(fetchCardDetails({ card_id: 'a' }))])
  const late = Promise.withResolvers<TestAnswer>()
  let asked = 0
  // The first two requests, one for the list and one for the details, wait for the late answer.
  // The third and fourth are told FROZEN at once, so the older ACTIVE arrives last and must be
  // ignored in both places.
  answerRequests(() => (++asked > 2 ? says('FROZEN') : late.promise))
  const before = load()
  await load()
  late.resolve(says('ACTIVE'))
  await before

  expect([state().cards[0]?.status, state().cardDetails.a?.status]).toEqual(['FROZEN', 'FROZEN'])
})

// A new id takes the place of a, and the records kept under a go. If the id stays the same, the
// details and limits still belong to the card and are kept.
test.each([
  ['new', ['new', 'b'], false],
  ['a', ['a', 'b'], true],
])(
  'a reissue that gives the card "%s" puts it in the place of the old one',
  async (id, cards, keepsRecords) => {
    await list(card('a'), card('b'))
    answer({ ...card('a'), limits: [] })
    await dispatch(fetchCardDetails({ card_id: 'a' }))
    await dispatch(fetchSpendLimit({ card_id: 'a' }))

    answer({ card: card(id) })
    await dispatch(reissueCard({ card_id: 'a', operation_id: 'op' }))

    expect([ids(), state().selectedCardId]).toEqual([cards, id])
    expect(['a' in state().cardDetails, 'a' in state().spendLimits]).toEqual([keepsRecords, keepsRecords])
  },
)

test('a reveal leaves no trace, and a sign-out nothing at all', async () => {
  const empty = state()
  await list(card('a'))
  const before = state()

  answer({ access_url: null })
  expect(await dispatch(revealCard({ card_id: 'a', session_id: 's' })).unwrap()).toEqual({ access_url: '' })
  // Identity is asked for, not equality: a reveal must not even pass through loading or error
  // flags here.
  expect(state()).toBe(before)

  dispatch(clear())
  expect(state()).toBe(empty)
})
