/*
 * Checks the shortcuts and the products page together with the real store and the preview phone's
 * storage; only the router, the opening of routes and the identity check are mocked. Each test
 * sets up a user, renders one of the two components inside `App` and reads the result from the
 * tiles, the mocks or the stored value. The store outlives the single test, so `beforeEach` has to
 * put it back.
 */
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native'
import { usePreventRemove } from 'expo-router'
import { useState, type ReactNode } from 'react'
import { Provider } from 'react-redux'

import { EAsyncStorageKey, getAsyncStorage, setAsyncStorage } from '@/core/storage/asyncStorage'
import { answerRequests } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { defaultFeatureFlags, setFeatureFlags } from '@/integrations/remote-config/featureFlagsSlice'
import { set } from '@/session/authSlice'
import { launchSumSub } from '@/session/launchSumSub'
import { goToTab, openRoute } from '@/shell/openRoute'
import { store } from '@/store'
import { AlertProvider } from '@/ui/alerts/AlertProvider'
import { NotificationsProvider } from '@/ui/feedback/NotificationsProvider'
import { BottomSheetContext, type BottomSheetService } from '@/ui/sheets/useBottomSheet'

import { ProductsScreen } from './ProductsScreen'
import { SectionExploreProducts } from './SectionExploreProducts'
import { defaultExploreProducts, setExploreProducts } from '../data/exploreProductsSlice'
import { hydrateProducts } from '../data/storedProducts'

// Only the switch is forced on, so that `ProductsScreen` draws its catalogue; the other constants
// stay real.
jest.mock('@/core/constants', () => ({
  ...jest.requireActual('@/core/constants'),
  visibleExploreProducts: true,
}))
jest.mock('@/session/launchSumSub', () => ({ launchSumSub: jest.fn(async () => {}) }))
jest.mock('@/shell/openRoute')
// The mock holds nothing back by itself. It records its arguments, which `tryToLeave` reads.
jest.mock('expo-router', () => ({ usePreventRemove: jest.fn() }))
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)

/**
 * Keeps the content of the bottom sheet in state and draws it after the children, so that a test
 * can find and press the buttons of the confirmation.
 */
function App({ children }: { children: ReactNode }) {
  const [content, setContent] = useState<ReactNode>()
  const sheet: BottomSheetService = {
    showBottomSheet: jest.fn().mockImplementation((_, { component }) => setContent(component)),
    hideBottomSheet: () => setContent(undefined),
  }
  return (
    <Provider store={store}>
      <AlertProvider>
        <NotificationsProvider>
          <BottomSheetContext value={sheet}>
            {children}
            {content}
          </BottomSheetContext>
        </NotificationsProvider>
      </AlertProvider>
    </Provider>
  )
}

const allOn = { featureEarn: true, featureEarnStaking: true, featureCreditLine: true, featureCard: true }
/**
 * Has no `featureFlag`, so `isProductVisible` decides by the title and the access to the tabs
 * alone.
 */
const product = (name: string) => ({
  title: `explore-products.products.${name}`,
  iconName: '?',
  colorName: '?',
})
/**
 * Reads the first stored section, the pinned one. Gives undefined when nothing has been saved.
 */
const storedPinned = async () =>
  (await getAsyncStorage<typeof defaultExploreProducts>(EAsyncStorageKey.exploreProducts))?.[0]?.list

const pinnedSection = 'explore-products.sections.pinned'
/**
 * Gives the names of the tiles in the order on screen. The pattern must match a whole text, which
 * keeps headings out. Each name is one word, so the result can be split at the spaces again.
 */
const tiles = (id: string) =>
  within(screen.getByTestId(id))
    .queryAllByText(/^(Wallet|Earn|Card|Credit|Exchange|Referral|Fixed|Flexible|Staking)$/)
    .map(({ children }) => children.join())
    .join(' ')
const press = (role: string, name: string) => fireEvent.press(screen.getByRole(role, { name }))
const toggle = (name: string) => press('checkbox', `Pinned: ${name}`)

/** Tries to leave the page as the router would; gives what carries a held leave out, or null if none is held. */
async function tryToLeave() {
  // The last call belongs to the latest render, so `held` is the current state. Without any call
  // the empty array makes it undefined, and the result is null.
  const [held, onHeld] = jest.mocked(usePreventRemove).mock.lastCall ?? []
  const repeat = jest.fn()
  // The handler opens the sheet, which sets state in `App`, hence `act`.
  if (held) await act(async () => onHeld?.({ data: { action: { type: 'GO_BACK' } }, repeat }))
  return held ? repeat : null
}

beforeEach(() => {
  phone.reset()
  // Clears the recorded calls but keeps the implementations, so `lastCall` can't come from an
  // earlier test.
  jest.clearAllMocks()
  store.dispatch(set({ loggedIn: true, verificationStatus: 'verified' }))
  store.dispatch(setFeatureFlags({ ...defaultFeatureFlags, ...allOn }))
  store.dispatch(setExploreProducts(defaultExploreProducts))
})

// In the last case a single null beside a good product is enough to reject the whole stored value.
test.each([[[]], [{}], [[7]], [[{ title: 'a' }]], [[{ title: 'a', list: [product('card'), null] }]]])(
  'the stored value %j counts as none',
  async (stored) => {
    await setAsyncStorage(EAsyncStorageKey.exploreProducts, stored)
    await hydrateProducts()
    expect(store.getState().exploreProductsStore.sections).toEqual(defaultExploreProducts)
  },
)

test('home shows the saved shortcuts that are open to the user, or else the usual ones', async () => {
  // `buy-crypto` is a retired product, so two of the three saved ones are drawn. With the link to
  // the catalogue that makes three links.
  const list = ['buy-crypto', 'card', 'credit'].map(product)
  await setAsyncStorage(EAsyncStorageKey.exploreProducts, [{ title: pinnedSection, list }])
  await hydrateProducts()
  await render(<SectionExploreProducts />, { wrapper: App })
  expect(tiles('home-explore-products')).toBe('Card Credit')
  expect(screen.getAllByRole('link')).toHaveLength(3)
  await press('link', 'Credit')
  expect(goToTab).toHaveBeenCalledWith('/borrow', undefined)

  // With the default flags neither Card nor Credit is open. The saved list has nothing left to
  // show, so the visible part of the default one takes its place.
  await act(async () => void store.dispatch(setFeatureFlags(defaultFeatureFlags)))
  expect(tiles('home-explore-products')).toBe('Wallet Exchange Referral')
})

test('the invitations open only for a verified user', async () => {
  store.dispatch(set({ verificationStatus: null }))
  answerRequests(() => ({ body: { id: '1', email: 'dora@example.com', verification: 'unverified' } }))
  await render(<SectionExploreProducts />, { wrapper: App })
  await press('link', 'Referral')
  await waitFor(() => expect(launchSumSub).toHaveBeenCalled())
  expect(openRoute).not.toHaveBeenCalled()
})

test('up to eight products are pinned, in the order of their adding', async () => {
  await render(<ProductsScreen />, { wrapper: App })
  await press('button', 'Edit')
  // Six products are pinned at first: 8 - 6 = 2 slots are empty, and three products can still be
  // added.
  expect(await screen.findAllByTestId('empty-pinned-slot')).toHaveLength(2)
  expect(screen.getAllByRole('checkbox', { checked: false })).toHaveLength(3)
  // An edit without a change doesn't hold the user back.
  expect(await tryToLeave()).toBeNull()

  await toggle('Fixed')
  await toggle('Flexible')
  // All eight slots are taken now, so the product that isn't pinned loses its badge and is no
  // checkbox any more.
  expect(screen.queryAllByRole('checkbox', { checked: false })).toEqual([])
  expect(screen.getByText('You need to remove a service before adding a new one')).toBeOnTheScreen()
  // The first press removes Wallet, the second adds it again. It comes back at the end, not in its
  // old place.
  await toggle('Wallet')
  await toggle('Wallet')
  await press('button', 'Save')

  await screen.findByRole('button', { name: 'Edit' })
  expect(tiles(pinnedSection)).toBe('Earn Card Credit Exchange Referral Fixed Flexible Wallet')
  expect((await storedPinned())?.at(-1)).toEqual(defaultExploreProducts[0]?.list[0])
})

// Without Card, five of the six products are stored. Discarding writes nothing, so the storage
// stays empty.
test.each([
  ['Save', 5],
  ['Discard', undefined],
])('leaving with changes waits for "%s"', async (name, stored) => {
  await render(<ProductsScreen />, { wrapper: App })
  await press('button', 'Edit')
  await screen.findByRole('button', { name: 'Save' })
  await toggle('Card')
  const leave = await tryToLeave()
  expect(screen.getByText('Save changes?')).toBeOnTheScreen()
  expect(leave).not.toHaveBeenCalled()

  // Two buttons are called "Save" here, the page's own and the sheet's. The sheet is drawn last,
  // so the last match is the one to press.
  for (const button of screen.getAllByRole('button', { name }).slice(-1)) await fireEvent.press(button)
  await waitFor(() => expect(leave).toHaveBeenCalledTimes(1))
  expect((await storedPinned())?.length).toBe(stored)
})

test('an emptied list can only be left', async () => {
  await render(<ProductsScreen />, { wrapper: App })
  await press('button', 'Edit')
  await screen.findByRole('button', { name: 'Save' })
  // The names are read once, before the first press, so the shrinking list doesn't disturb the
  // loop.
  for (const name of tiles(pinnedSection).split(' ')) await toggle(name)
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull()
  expect(await tryToLeave()).toBeNull()
})
