/*
 * Reads the calls that the phone has recorded for its outside services and checks what they were
 * told. The first journey compares the event lists in order and searches calls and console output
 * for secrets; the second follows the user's identity through unlock, logout, another sign-in and
 * an ended session. The last one opens push messages with the app in front, in the background and
 * not yet started. Calls may arrive late, so most comparisons are retried until they hold.
 */
import assert from 'node:assert/strict'

import type { Page } from 'playwright-core'

import { eventually } from '../support/eventually.ts'
import { journey, type App } from '../support/journey.ts'

// App analytics hears of users only in a production build.
const production = { api: { prod: true } }
const password = 'Secret-pass-1'

const signedInArea = (page: Page) => page.getByTestId('profile-button').first()

/**
 * Stops short of submitting, so that a journey can look at the filled form first. Callers press
 * Sign In once more to send it.
 */
async function signIn({ press, fill }: App, email: string) {
  await press('Sign In')
  await fill('Email Address', email)
  await fill('Password', password)
}

/** The texts and entries that a recording of the session shows: all but the masked ones. */
function recorded(page: Page): Promise<string> {
  return page.evaluate(() => {
    const shown: string[] = []
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
    while (texts.nextNode()) {
      const { parentElement, textContent } = texts.currentNode
      // A text is left out if it or an element around it carries data-replay, whatever the
      // attribute's value. Anything without the mark counts as visible to the recording.
      if (!parentElement?.closest('[data-replay], script, style, dialog')) shown.push(textContent ?? '')
    }
    // What is typed into a field is its value and not a text node, so the walk above misses it.
    for (const field of document.querySelectorAll('input')) {
      if (!field.closest('[data-replay]')) shown.push(field.value)
    }
    return shown.join('\n')
  })
}

type Event = [name: string, params: Record<string, unknown>]

/**
 * Both helpers build the exact pair of name and parameters, so an extra or missing parameter fails
 * the comparison as well as a wrong one.
 */
const view = (screen_name: string, previous_screen: string | null): Event => [
  'screen_viewed',
  { locale: 'en', screen_name, previous_screen },
]
const tap = (screen_name: string, element_name: string): Event => [
  'element_tapped',
  { locale: 'en', screen_name, element_name },
]

journey('tells the services what happens, in order, and no secret', {}, async (app) => {
  const { page, sandbox, phone, open, press, fill, sees } = app
  const printed: string[] = []
  // Listens before the app opens, so that messages printed during launch are searched too.
  page.on('console', (message) => printed.push(message.text()))
  // This failure carries two made-up tokens in its text, to see what becomes of them when the
  // error is reported.
  await sandbox('POST', 'answers', {
    path: 'account/mobile-info',
    status: 500,
    body: { detail: 'Refused: /reset-password?token=s3cret-1&access_token=s3cret-2' },
  })

  await open()
  await signIn(app, 'ben@example.com')
  assert.doesNotMatch(await recorded(page), /@|Secret/)
  await press('Sign In')
  const { code } = await sandbox<{ code: string }>('GET', 'users/ben@example.com/totp')
  // A partial code is entered first, so that the recording can be read with digits in the field. A
  // line made of digits alone would mean that the field is not masked.
  await fill('Code input', code.slice(0, 5))
  assert.doesNotMatch(await recorded(page), /^\d+$/m)
  await fill('Code input', code)
  await signedInArea(page).waitFor()

  // Yields the argument lists, whose first two entries are name and parameters and so compare
  // directly with the events below. The first-open event is left out for every service.
  const told = async (service: string, operation: string) =>
    (await phone('calls', { service, operation }))
      .map((call) => call.arguments)
      .filter(([name]) => name !== 'app_first_open')
  // The phone registers for push messages by a timer of its own.
  await eventually(async () => assert.equal((await told('appsFlyer', 'setPushToken')).length, 1))
  await press('Wallet', 'tab')
  await sees('≈€31,200')
  assert.doesNotMatch(await recorded(page), /48,510|31,200|0\.52/)
  await page.getByTestId('wallet-screen').getByRole('switch').click()

  // Order matters, and each view names the screen before it. The push_allow tap comes from the
  // app's own registration for messages, which is why that was awaited before the wallet is
  // opened.
  const events = [
    view('welcome', null),
    tap('welcome', 'sign_in_button'),
    view('sign_in', 'welcome'),
    view('tfa', 'sign_in'),
    ['login_successful', { locale: 'en', login_method: 'email' }],
    view('home_main', 'tfa'),
    tap('settings', 'push_allow'),
    view('wallet_main', 'home_main'),
    tap('wallet_main', 'eye_button'),
  ]
  await eventually(async () => {
    assert.deepEqual(await told('analytics', 'logEvent'), events)
    assert.deepEqual(await told('appsFlyer', 'logEvent'), events)
    const tracked = await told('amplitude', 'track')
    // Amplitude also receives a screen_view for each screen. They are taken out before the
    // comparison and then counted: five viewed screens among nine events make 14 tracked calls.
    const once = tracked.filter(([name]) => name !== 'screen_view')
    assert.deepEqual(once, events)
    assert.equal(tracked.length - once.length, events.filter(([name]) => name === 'screen_viewed').length)
  })

  // The phone's own stores are no service.
  const calls = (await phone('calls')).filter(({ service }) => !service.endsWith('Store'))
  // Returns the offending console lines in full and the name of each service once, so a failed
  // assertion shows where the secret went.
  const whoHeard = (secret: string) => [
    ...printed.filter((text) => text.includes(secret)),
    ...new Set(
      calls.filter((call) => JSON.stringify(call.arguments).includes(secret)).map(({ service }) => service),
    ),
  ]
  const { sessions } = await sandbox<{ sessions: { id: string }[] }>('GET', 'sessions')
  // Without this check an empty list of sessions would let the search below pass without having
  // looked for a session id.
  assert.notEqual(sessions.length, 0)
  for (const secret of [password, code, 's3cret', '48,510', '48510', ...sessions.map(({ id }) => id)]) {
    assert.deepEqual(whoHeard(secret), [], secret)
  }
  // Shows that the error did reach Sentry with its token replaced. The absence of s3cret alone
  // would also hold if nothing had been reported.
  assert.deepEqual(whoHeard('token=[Filtered]'), ['sentry'])
  assert.deepEqual(whoHeard('ben@example.com').sort(), ['intercom', 'sentry'])
})

const locked = {
  signedInAs: 'ben@example.com',
  phone: { build: production, biometrics: 'fingerprint' },
} as const

journey('tells the services who is there, until they are gone', locked, async (app) => {
  const { page, sandbox, phone, open, press, alert, button, requests } = app
  /** Every service, and the support chat, has last heard of this user. */
  const known = (id: string | null) =>
    eventually(async () => {
      // Takes the first argument of the latest call among the named operations, so what counts is
      // the final state and not how often it was set.
      const last = async (service: string, ...operations: string[]) =>
        (await phone('calls', { service })).findLast(({ operation }) => operations.includes(operation))
          ?.arguments[0]
      // The services say in different ways that nobody is there, so falsy or missing values are
      // turned into null. For amplitude a reset counts as well as setUserId, and Sentry is given
      // an object, of which the id is compared.
      assert.deepEqual(
        {
          analytics: await last('analytics', 'setUserId'),
          crashlytics: (await last('crashlytics', 'setUserId')) || null,
          appsFlyer: (await last('appsFlyer', 'setCustomerId')) || null,
          amplitude: (await last('amplitude', 'setUserId', 'reset')) ?? null,
          sentry: ((await last('sentry', 'setUser')) as { id: string } | null)?.id ?? null,
          chat: (await phone('state')).chat.user,
        },
        { analytics: id, crashlytics: id, appsFlyer: id, amplitude: id, sentry: id, chat: id },
      )
    })
  /** Whose phone the back end sends push messages to, in the order of the registrations. */
  const registered = (...users: string[]) =>
    eventually(async () => {
      // Compares the full list, so a repeated registration of the same user fails just as a
      // missing one does.
      assert.deepEqual(
        (await requests('push-token')).map(({ user }) => user),
        users,
      )
    })

  await open()
  await press('Turn On Fingerprint')
  await alert('Biometric Authentication', 'Pass')
  await signedInArea(page).waitFor()
  await known('100102')
  await registered('ben@example.com')
  assert.equal((await phone('state')).chat.visible, true)

  await phone('send', { type: 'background' })
  await phone('send', { type: 'foreground' })
  await alert('Biometric Authentication', 'Fail')
  await page.getByTestId('lock-screen-link-logout').waitFor()
  // On the lock screen the user's address may be visible, but it has to be masked in a recording.
  assert.doesNotMatch(await recorded(page), /@/)
  assert.equal((await phone('state')).chat.visible, false)
  await page.getByTestId('lock-screen-link-logout').click()
  await alert('log out', 'Log Out')
  await known(null)

  // Turns biometrics off before the second user signs in, as the steps that follow answer no
  // fingerprint prompt.
  await phone('set', { biometrics: 'none' })
  await signIn(app, 'anna@example.com')
  await press('Sign In')
  await known('100101')
  await registered('ben@example.com', 'anna@example.com')

  await page.getByTestId('tfa-required-screen-button-cancel').click()
  await sandbox('DELETE', 'sessions')
  // The app learns of it with its next request.
  await phone('send', { type: 'link', url: 'velmo://settings/sessions' })
  await button('Sign In').waitFor()
  await known(null)

  // The next start neither remembers the user nor takes the visitor for a new one.
  await phone('clearCalls')
  await open()
  await button('Sign In').waitFor()
  const calls = await phone('calls')
  // The first call to amplitude in the new launch carries the user as its second argument, and
  // null means none is remembered.
  assert.equal(calls.find(({ service }) => service === 'amplitude')?.arguments[1], null)
  // With nobody signed in, a launch must not reset: a reset would make the returning visitor count
  // as a new one.
  assert.deepEqual(
    calls.filter(({ operation }) => ['setUserId', 'reset'].includes(operation)),
    [],
  )
})

journey('opens what a push message leads to', { signedInAs: 'ben@example.com' }, async (app) => {
  const { page, phone, open, press } = app
  const message = {
    messageId: 'm1',
    notification: { title: 'Velmo', body: 'Choose your language' },
    data: { link: '/settings/language' },
  }
  // The German entry of the language list proves the arrival. Going back to the signed-in area
  // readies the app for the next message.
  const opened = async () => {
    await page.getByText('Deutsch').waitFor()
    await press('Back')
    await signedInArea(page).waitFor()
  }

  await open()
  await signedInArea(page).waitFor()
  await phone('send', { type: 'push', message })
  await page.getByText('Choose your language').click()
  await opened()

  await phone('send', { type: 'background' })
  await phone('send', { type: 'push', message })
  await page.getByText('Choose your language').click()
  await opened()

  // Here the tap itself starts the app, so there is no running screen to receive the message.
  await phone('start', { type: 'tap', message })
  await opened()
})
