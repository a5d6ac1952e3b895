/*
 * Sends links, push taps and deep links to the app, both while it runs and as the thing that
 * starts it, and checks where it ends up. A link may have to wait for the biometric lock or for
 * the account to be known; meanwhile its target sits in localStorage, which the journeys watch to
 * time their next step. Other journeys check what a link must not do: touch a stored session,
 * leave a token in storage, open the withdrawal confirmation or fire twice.
 */
import assert from 'node:assert/strict'

import { journey, type App } from '../support/journey.ts'

const link = 'velmo://settings/language'
const linkedScreen = ({ page }: App) => page.getByTestId('settings-language-screen').waitFor()
const home = ({ page }: App) => page.getByTestId('profile-button').first().waitFor()

/** Ends when the app knows where the link leads. */
async function startThrough(url: string, { page, phone }: App) {
  await phone('start', { type: 'link', url })
  // Without this wait a journey could go on to unlock or sign in before the link was stored, and
  // would no longer test that it is kept.
  await page.waitForFunction(() => localStorage.getItem('url') !== null)
}

journey(
  'a link opens its place while the app runs, and only then',
  { signedInAs: 'ben@example.com' },
  async (app) => {
    const { phone, open, back } = app
    await open()
    await home(app)
    // The attribution service names the same place a moment later.
    await phone('send', { type: 'link', url: link, deepLink: { deep_link_value: 'settings_language' } })
    await linkedScreen(app)
    await back()
    await home(app)
    // Opening the app afresh has to end at home: a link that was still stored would lead to the
    // language screen again.
    await open()
    await home(app)
  },
)

// The attribution service hangs for the whole journey, so the language screen can appear only if
// the app does not wait for that service's answer.
journey(
  'a link that starts the app waits for the lock, but not for a dead attribution service',
  { signedInAs: 'ben@example.com', phone: { biometrics: 'fingerprint', faults: { appsFlyer: 'hang' } } },
  async (app) => {
    const { page, open, press } = app
    await open()
    await page.getByTestId('biometric-offer').waitFor()
    // The link arrives while the biometric offer is still unanswered; declining the offer is what
    // lets it through.
    await startThrough(link, app)
    await press('Not Now')
    await linkedScreen(app)
  },
)

journey('a link is kept until it is known who has signed in, and opens once', {}, async (app) => {
  const { page, open, hold, press, fill } = app
  await open()
  await page.getByTestId('start-screen').waitFor()
  await startThrough('velmo://borrow/how-it-works', app)
  await press('Sign In')
  await fill('Email Address', 'emil@example.com')
  await fill('Password', 'Secret-pass-1')
  // Holds back the account's answer, and has to be set before the second press, which sends the
  // request.
  const tellAccount = await hold('next/initialize')
  const installation = page.waitForResponse(/mobile-info/)
  await press('Sign In')
  // Once this response is in, sign-in is under way while the account is still unknown. That is the
  // moment at which a link could be dropped or opened too early.
  await installation
  tellAccount()
  await page.getByTestId('borrow-how-it-works-screen').waitFor()
  // A second launch goes home, which shows that the link was used up by its first opening.
  await open()
  await home(app)
})

journey(
  'no link replaces or ends a stored session, and no token is kept',
  { signedInAs: 'ben@example.com' },
  async (app) => {
    const { page, sandbox, phone, open, requests } = app
    await open()
    await home(app)
    const session = () => page.evaluate(() => localStorage.getItem('secure.x-vl-sid'))
    // Taken once before the loop, so each link is compared with the original session and not with
    // what the link before it may have left.
    const bens = await session()

    for (const url of [
      'velmo://callback/?id_token=google-fred',
      'velmo://callback?id_token=google-fred',
      'https://evil.test/callback?id_token=google-fred',
      'velmo://reset-password/?token=stranger',
      'https://evil.test/reset-password?token=stranger',
      'https://evil.test/sign-in',
    ]) {
      await phone('start', { type: 'link', url })
      await home(app)
      assert.equal(await session(), bens, url)
      // The pattern holds the distinctive parts of the tokens used above. Reading the recorded
      // store calls also catches a token that was written and then removed.
      assert.doesNotMatch(
        JSON.stringify(await phone('calls', { service: 'keyValueStore' })),
        /fred|stranger/,
        url,
      )
    }

    // A session that cannot be asked about may still be valid.
    await sandbox('POST', 'answers', { path: 'next/initialize', times: 0, drop: true })
    // The account request now fails, so the app cannot confirm the session. It has to show the
    // connection error and not take the link's token as a way in.
    for (const url of ['velmo://callback/?id_token=google-fred', 'velmo://reset-password/?token=stranger']) {
      await phone('start', { type: 'link', url })
      await page.getByTestId('connection-error').waitFor()
    }
    // Covers the whole journey, including the links opened while the back end still answered: no
    // login and no reset request may have gone out.
    assert.deepEqual([...(await requests('login')), ...(await requests('reset'))], [])
  },
)

journey(
  'what the app alone opens stays shut to a link, also to one inside another',
  { signedInAs: 'ben@example.com' },
  async (app) => {
    const { page, phone, open, press, back } = app
    const hostile = 'withdraw/confirmation?payment_id=p100102-9&tfa_require=true'
    // The second form hides the same target in a parameter. Encoding turns its ? into %3F and its
    // & into %26, so the inner query stays part of the to value and is not split off as parameters
    // of the outer link.
    const urls = [`velmo://${hostile}`, `velmo://_resolve?to=${encodeURIComponent(`/${hostile}`)}`]
    const stayedShut = async () => {
      // Waiting for home comes first because count does not wait: taken too early, it would be 0
      // even if the confirmation were about to open.
      await page.getByTestId('home-screen').waitFor()
      assert.equal(await page.getByTestId('withdraw-confirmation-screen').count(), 0)
    }
    await open()
    await home(app)
    for (const url of urls) {
      // Moves away from home, so that the home screen checked next is a result of the link and not
      // what was already showing.
      await press('Wallet', 'tab')
      await page.getByTestId('wallet-screen').waitFor()
      await phone('send', { type: 'link', url })
      await stayedShut()
      await phone('start', { type: 'link', url })
      await stayedShut()
    }

    // Several ways in are tried while the app is in the background: a tap, then a deep link. A
    // permitted link follows after the return to the foreground.
    await phone('send', { type: 'background' })
    await phone('send', { type: 'tap', message: { data: { link: `/${hostile}` } } })
    await phone('send', { type: 'deepLink', deepLink: { deep_link_value: 'withdraw_confirmation' } })
    await phone('send', { type: 'foreground' })
    await phone('send', { type: 'link', url: link })
    await linkedScreen(app)
    // Going back from the language screen would uncover a confirmation that one of the earlier
    // messages had opened beneath it.
    await back()
    await stayedShut()
  },
)

journey(
  'an open explanation gives way to what a link opens, and to the maintenance notice',
  { signedInAs: 'ben@example.com' },
  async (app) => {
    const { page, sandbox, phone, open, back } = app
    const button = (name: string) => page.getByRole('button', { name, exact: true })
    const explain = async () => {
      // The explanation counts as open once its closing button shows, and as gone when that button
      // is detached.
      await button('Exact Amount').click()
      await button('Got it').waitFor()
    }
    await open('/withdraw/crypto?currencyCode=btc')
    await explain()
    await phone('send', { type: 'link', url: link })
    await linkedScreen(app)
    await button('Got it').waitFor({ state: 'detached' })

    await back()
    const maintenance = { maintenance: true, status: 'maintenance' }
    // The delay of 2000 ms leaves time to open the explanation after the amount is typed, so that
    // the maintenance answer arrives on top of it.
    await sandbox('POST', 'answers', { path: '', times: 0, delay: 2000, status: 503, body: maintenance })
    await page.getByTestId('withdraw-crypto-input-amount').locator('input').fill('0.1')
    await explain()
    await page.getByTestId('maintenance-screen').waitFor()
    await button('Got it').waitFor({ state: 'detached' })
  },
)

journey(
  'links and push messages wait for the lock, and then open over the tabs',
  { signedInAs: 'ben@example.com', phone: { biometrics: 'fingerprint' } },
  async (app) => {
    const { page, phone, open, press, back, requests } = app
    const prompt = page.getByRole('alertdialog', { name: 'Biometric Authentication' })
    const pass = async () => {
      await prompt.waitFor()
      await phone('answer', 'Pass')
    }
    // Going to the background and back is what brings up the lock. The helper returns with the
    // prompt still unanswered, so that a message can be sent while the app is locked.
    const lock = async () => {
      await phone('send', { type: 'background' })
      await phone('send', { type: 'foreground' })
      await prompt.waitFor()
    }
    // Waits until the message has been stored under its key. Passing the lock sooner would let it
    // arrive in an unlocked app.
    const kept = (key: string) => page.waitForFunction((name) => localStorage.getItem(name) !== null, key)
    const checks = async () => (await requests('sumsub')).length

    await open()
    await page.getByTestId('biometric-offer').waitFor()
    // Sent while the offer is open: it has to survive both turning on the fingerprint and the
    // prompt that follows.
    await phone('send', { type: 'link', url: link })
    await press('Turn On Fingerprint')
    await pass()
    await linkedScreen(app)
    await back()
    await home(app)

    await lock()
    await phone('send', { type: 'tap', message: { data: { link: '/settings/language' } } })
    await kept('push-notification-link')
    await pass()
    await linkedScreen(app)

    // Both at once: the tap leads to a tab, from a screen that is only just opening.
    await back()
    await home(app)
    await lock()
    await phone('send', { type: 'link', url: 'velmo://card' })
    await phone('send', { type: 'tap', message: { data: { link: '/borrow' } } })
    // Links and taps are stored under separate keys, so neither overwrites the other; both have to
    // be there before the lock is passed.
    await kept('url')
    await kept('push-notification-link')
    await pass()
    await page.getByTestId('borrow-screen').waitFor()
    // The borrow tab wins over the card link, and a single home tab shows that the tabs were not
    // opened a second time over themselves.
    assert.equal(await page.getByTestId('tab-home').count(), 1)

    await lock()
    await phone('send', { type: 'deepLink', deepLink: { deep_link_value: 'verification' } })
    await kept('url')
    // While locked, the deep link is stored but must not start a verification; passing the lock
    // then starts exactly one.
    assert.equal(await checks(), 0)
    // Set up before the lock is passed, since the request may follow at once.
    const started = page.waitForResponse(/sumsub/)
    await pass()
    await started
    assert.equal(await checks(), 1)
  },
)

journey(
  'where a link gives way to the home tab, a slow browser does not bring back the last one',
  { signedInAs: 'ben@example.com' },
  async (app) => {
    const { page, phone, open, press } = app
    await page.addInitScript(() => {
      // The original method is taken out before it is replaced, and later called on the same
      // history object; calling it by name inside the replacement would end in a loop.
      const { go } = History.prototype
      History.prototype.go = function (steps) {
        setTimeout(() => go.call(this, steps), 300)
      }
      window.addEventListener('popstate', ({ isTrusted }) => {
        // The isTrusted flag is true for a popstate from the browser itself and false for one
        // dispatched by script, so the mark is set by a real step back.
        if (isTrusted) window.name = 'has gone back'
      })
    })
    await open()
    await home(app)
    await press('Wallet', 'tab')
    await page.getByTestId('wallet-screen').waitFor()
    await phone('send', { type: 'link', url: 'velmo://products' })
    // The address is checked only after the delayed step has happened. Checked earlier, it could
    // be right for a moment and then be undone by the late step.
    await page.waitForFunction(() => window.name === 'has gone back')
    await page.waitForURL('**/home')
    await page.getByTestId('home-screen').waitFor()
  },
)
