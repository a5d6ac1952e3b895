/*
 * Runs the app on a simulated handset and checks what it asks of the native side. The device
 * object sets how the phone behaves, such as the answer to a fingerprint, and holds its clipboard,
 * files and secure storage. The phone object taps, types, leaves and returns, and lists the native
 * calls made, while the sandbox plays the backend. Since calls add up over a journey, a check on
 * them depends on the steps before it.
 */
import assert from 'node:assert/strict'

import { journey } from './support/journey.ts'
import { anAmount, type Handset } from './support/setUp.ts'

const ben = { signedInAs: 'ben@example.com' }
const iris = { signedInAs: 'iris@example.com' }

/** Or the app would ask her to set one up. */
const giveAuthenticator = (sandbox: Handset['sandbox']) =>
  sandbox('PATCH', 'users/iris@example.com', { tfa: 'totp' })

journey('hides from the app switcher, and opens to the right finger only', ben, async ({ start, device }) => {
  device.finger = 'accepted'
  const phone = start()
  // The latest call decides, as the app switches this on and off. Before any call the result is
  // undefined, which counts as not hidden.
  const isHidden = () => phone.calls('AppSwitcher.setHiddenAsync').at(-1)?.[0]
  await phone.tap('biometric-offer-button-setup')
  await phone.find('profile-button')
  await phone.until(isHidden)

  // The answer has to be set before the app returns, because the return itself brings up the
  // prompt.
  device.finger = 'refused'
  phone.leave()
  await phone.find('screen-cover')
  phone.comeBack()
  await phone.find('lock-screen-button-try-again')
  device.finger = 'accepted'
  await phone.tap('lock-screen-button-try-again')
  await phone.gone('screen-cover')

  device.finger = 'refused'
  phone.leave()
  phone.comeBack()
  await phone.tap('lock-screen-link-logout')
  await phone.answer('Log Out')
  await phone.find('start-screen')
  // Logging out must undo both: the app shows in the switcher again, and the session entry is gone
  // from secure storage.
  await phone.until(() => !isHidden())
  assert.equal(device.secureStorage['x-vl-sid'], undefined)
})

journey('goes on in a new window, past the gate', ben, async ({ start, device }) => {
  device.finger = 'accepted'
  const phone = start()
  await phone.tap('biometric-offer-button-setup')
  await phone.find('profile-button')
  // Counted before the window is renewed, so that the check at the end proves the bar was styled
  // again for the new one.
  const colours = phone.calls('ExpoNavigationBar.setStyle').length

  device.finger = 'refused'
  phone.renewWindow()
  await phone.find('lock-screen-button-try-again')
  // A link that arrives at the locked gate must neither open nor get lost: nothing shows while
  // locked, and the language page appears after the unlock.
  phone.link('velmo://settings/language')
  // Without this pause the check for absence could pass merely because the app had not reacted
  // yet.
  await phone.idle()
  assert.ok(!phone.sees('Deutsch'))

  device.finger = 'accepted'
  await phone.tap('lock-screen-button-try-again')
  await phone.find('Deutsch')
  assert.ok(phone.calls('ExpoNavigationBar.setStyle').length > colours)
})

journey(
  'asks for the finger once it is in front, and anew in a new window',
  ben,
  async ({ start, device }) => {
    // With the choice already stored, the app goes to the lock without offering the setup first.
    device.secureStorage['use-biometric'] = 'true'
    device.finger = 'awaited'
    const phone = start()
    phone.leave()
    // Requests prove that the app is running in the background, so the missing prompt is a
    // decision and not a slow start.
    await phone.until(() => device.requests.length)
    await phone.idle()
    assert.equal(phone.calls('ExpoLocalAuthentication.authenticateAsync').length, 0)
    phone.comeBack()
    await phone.called('ExpoLocalAuthentication.authenticateAsync')

    // The first prompt was never answered. The new window gets in only if it asks again instead of
    // waiting for the old one.
    device.finger = 'accepted'
    phone.renewWindow()
    await phone.find('profile-button')
  },
)

journey('opens the terms in the browser', {}, async ({ start }) => {
  const phone = start()
  await phone.tap('start-button-create-account')
  await phone.tap(/^Terms/)
  const [address] = await phone.called('ExpoWebBrowser.openBrowserAsync')
  assert.match(String(address), /terms/)
})

journey('loads the wallet again when it is pulled down', ben, async ({ open, sandbox }) => {
  const phone = await open('/wallet')
  await phone.find('0.52 BTC')
  // Waits for the amounts too, so that the first load is over before the pull.
  await phone.find(anAmount)
  await sandbox('PATCH', 'users/ben@example.com', { balances: { BTC: '0.75' } })
  await phone.fire('AndroidSwipeRefreshLayout', 'topRefresh')
  await phone.find('0.75 BTC')
})

journey(
  'copies the two-factor secret securely, and takes it back',
  { signedInAs: 'emil@example.com' },
  async ({ open, device }) => {
    const phone = await open('/settings/tfa')
    await phone.find('settings-tfa-secret')
    await phone.called('ExpoScreenCapture.preventScreenCapture')
    await phone.tap('Open in Authenticator')
    assert.match(String(await phone.called('IntentAndroid.openURL')), /^otpauth:/)

    await phone.tap('Copy')
    const [secret, options] = await phone.called('SecureClipboard.setStringAsync')
    // The secret is base32, which uses the letters A to Z and the digits 2 to 7.
    assert.match(String(secret), /^[A-Z2-7]{16,}$/)
    // The copy is marked as sensitive and expires after 60 seconds, even if the user never leaves
    // the page.
    assert.partialDeepStrictEqual(options, { ttlSeconds: 60, isSensitive: true })
    await phone.until(() => device.clipboard === secret)

    // Leaving the page allows screenshots again and empties the clipboard ahead of that limit.
    phone.back()
    await phone.called('ExpoScreenCapture.allowScreenCapture')
    await phone.until(() => device.clipboard === '')
  },
)

journey('writes a statement for the days chosen, shares it and removes it', ben, async ({ open, device }) => {
  const phone = await open('/settings/statements')
  await phone.tap('statements-period')
  await phone.tap('statements-period-custom-period')
  await phone.tap('From')
  await phone.called('RNCDatePicker.open')
  await phone.tap('Apply')
  await phone.gone('Apply')
  await phone.tap('statements-format')
  await phone.tap('statements-format-koinly')
  // The sheet must have closed before the button beneath it is tapped.
  await phone.gone('statements-format-koinly')
  await phone.tap('statements-button-generate')

  await phone.tap('statements-button-download')
  const [uri] = await phone.called('ExpoSharing.shareAsync')
  // One character that is no letter or digit may precede the header, which leaves room for a byte
  // order mark.
  assert.match(device.files[String(uri)] ?? '', /^\W?Date,/)
  await phone.tap('statements-button-share')
  // Sharing hands over the same file as the download.
  assert.partialDeepStrictEqual(await phone.called('RNShare.open'), [{ url: uri }])

  phone.back()
  await phone.gone('statements-button-share')
  phone.back()
  // The file outlives the result page at most until the statements page is left as well, so no
  // statement stays on the phone.
  await phone.until(() => Object.keys(device.files).length === 0)
})

journey('withdraws to a scanned address', ben, async ({ open, sandbox }) => {
  const address = 'bc1q686d1f62588fcd269381285ded66541d7cfd1b'
  // Fixes the confirmation to two steps in this order: the authenticator code, then the one sent
  // by mail.
  await sandbox('PATCH', 'users/ben@example.com', { withdrawals: { steps: ['totp', 'email'] } })
  const phone = await open('/withdraw/crypto?currencyCode=btc')
  await phone.tap('address-scan-button')
  await phone.scan(`bitcoin:${address}?amount=0.02`)
  // The scanned code fills in address and amount. Of 0.02 BTC, 0.0195 arrives, as the fee of
  // 0.0005 is taken out of the amount and not added to it.
  await phone.find('0.0195 BTC')
  await phone.tap('withdraw-crypto-button-submit')
  await phone.find(address)
  await phone.tap('Confirm')
  await phone.find(/^Enter a 6-digit 2FA code/)
  const { code } = await sandbox<{ code: string }>('GET', 'users/ben@example.com/totp')
  await phone.type('withdraw-confirmation-screen', code)
  await phone.find('email-confirmation-button-submit')
  const { mail } = await sandbox<{ mail: { code: string }[] }>('GET', 'mail?kind=withdrawal')
  await phone.type('withdraw-confirmation-screen', mail[0]?.code ?? '')
  await phone.find(/^Withdrawal Submitted/)
  // The balance falls by the full amount: 0.52 - 0.02 = 0.5.
  await phone.find('0.5 BTC')

  const { requests } = await sandbox<{ requests: { path: string; body: unknown }[] }>(
    'GET',
    'requests?path=finance/payments&method=POST',
  )
  // The body carries the amount before the fee. Matching the end of the path picks the request
  // that creates the payment, not one below it.
  assert.partialDeepStrictEqual(requests.find(({ path }) => path.endsWith('/payments'))?.body, {
    amount: '0.02',
    recipient_details: { wallet_address: address },
  })
})

journey('deciphers the details of a card', iris, async ({ open, device, sandbox }) => {
  await giveAuthenticator(sandbox)
  const phone = await open('/card')
  await phone.tap('View Details')
  await phone.find('4111 1111 1111 4242')
  await phone.called('ExpoScreenCapture.preventScreenCapture')
  await phone.tap('Copy: Card Number')
  await phone.called('SecureClipboard.setStringAsync')
  // The number is shown in groups of four but copied without spaces, ready for a payment form.
  await phone.until(() => device.clipboard === '4111111111114242')
})

journey("shows the issuer's page for a card that has one", iris, async ({ open, sandbox }) => {
  await giveAuthenticator(sandbox)
  // Replaces the card details with an address, which makes the app show a web page instead.
  await sandbox('POST', 'answers', {
    path: 'cards/reveal',
    body: { result: { access_url: 'https://issuer.test/card' } },
  })
  const phone = await open('/card')
  await phone.tap('View Details')
  const page = await phone.find('RNCWebView')
  assert.match(JSON.stringify(page.props.newSource), /issuer\.test\/card/)

  const leadsTo = async (url: string) => {
    // Plays the question the web view asks before it follows a link, and reads the app's reply to
    // it.
    await phone.fire('RNCWebView', 'topShouldStartLoadWithRequest', { url, lockIdentifier: 1 })
    const [mayOpen] = await phone.called('RNCWebViewModule.shouldStartLoadWithLockIdentifier')
    return mayOpen
  }
  assert.equal(await leadsTo('https://issuer.test/next'), true)
  // Other schemes are refused, and so is plain http on the issuer's own host. None of them may be
  // passed on to another app either.
  for (const url of ['tel:112', 'market://details?id=test', 'velmo://card', 'http://issuer.test'])
    assert.equal(await leadsTo(url), false, url)
  assert.deepEqual(phone.calls('IntentAndroid.openURL'), [])
})

journey('opens the place that a link names, not the one that it carries along', ben, async ({ open }) => {
  const phone = await open('/wallet')
  await phone.find('0.52 BTC')
  // Encoded, so that the inner link's own ? and & stay inside the one parameter.
  const carried = encodeURIComponent('velmo://withdraw/confirmation?payment_id=p1&tfa_require=true')
  phone.link(`velmo://settings/language?__expo_url=${carried}`)
  await phone.find('settings-language-screen')
})

journey('copies and shares a deposit address', ben, async ({ open, device }) => {
  const phone = await open('/wallet')
  await phone.find('0.52 BTC')
  phone.link('velmo://deposit?currencyCode=btc')
  await phone.tap('Copy: Address')
  await phone.until(() => device.clipboard.startsWith('bc1q'))
  await phone.called('AccessibilityInfo.announceForAccessibility')

  await phone.tap(/^Share/)
  assert.match(JSON.stringify(await phone.called('RNShare.open')), /Address: bc1q/)
})

journey('exchanges, and asks for a review', ben, async ({ open, sandbox }) => {
  const phone = await open('/portfolio?from=btc&to=eth')
  // The rate follows from the prices: €60,000 / €3,000 = 20.
  await phone.find('1 BTC = 20 ETH')
  await phone.type('You Pay', '0.01')
  await phone.tap('exchange-button-submit')
  await phone.tap('Confirm')
  await phone.called('ExpoHaptics.notificationAsync')
  // The review is asked for only after the exchange was confirmed, and the sandbox then holds 0.52
  // - 0.01 = 0.51 BTC.
  await phone.called('ExpoStoreReview.requestReview')
  assert.partialDeepStrictEqual(await sandbox('GET', 'users/ben@example.com'), { balances: { BTC: '0.51' } })
})
