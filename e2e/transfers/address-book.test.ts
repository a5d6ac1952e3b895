import assert from 'node:assert/strict'

import { inSight, smallPhone } from '../support/inSight.ts'
import { journey } from '../support/journey.ts'
import { transferSteps } from '../support/transfers.ts'

const anna = 'anna@example.com'
const ben = 'ben@example.com'
const RIPPLE = 'r317ea4612bf871712b32b3631d3cd7e1a'

journey('adds an address with the authenticator, and deletes it', { signedInAs: ben }, async (app) => {
  const { page, open } = app
  const { text, field, type, press, alert, totp, sent } = transferSteps(app, ben)
  await open('/wallet')
  await press('Address Book')
  await press('Add Address')
  await page.getByTestId('address-book-assets-screen').getByText('Tether').click()
  await type('Wallet Label', 'Office')
  assert.equal(await field('Address').isEditable(), false)
  await page.getByTestId('asset-selector').click()
  await press('XRP XRP')

  await type('Address', '0x1234')
  await press('Add')
  await alert(/valid wallet address/)
  await type('Address', ` ${RIPPLE} `)
  await press('Add')
  await alert(/Destination Tag is missing/, 'Continue')
  await page.getByTestId('tfa-input-code').fill(await totp())
  await text('Address Added').waitFor()
  assert.deepEqual((await sent('address-book/create'))[0], {
    currency: 'xrp',
    label: 'Office',
    gate: 'ripple',
    details: { wallet_address: RIPPLE, destination_tag: null },
  })

  await press('Details: Office')
  await text(RIPPLE).waitFor()
  await press('Delete')
  await alert(/Are you sure/, 'Delete')
  await text('Office').waitFor({ state: 'detached' })
  await text('Family').waitFor()
})

journey(
  'adds a bank account from the withdrawal, and uses it once it is verified',
  { signedInAs: anna },
  async (app) => {
    const { page, sandbox } = app
    const { choose, text, button, type, press, alert, mailed, balance } = transferSteps(app, anna)
    await choose('Withdraw', 'EUR')
    await press('IBAN')
    await text('Your address book is empty').waitFor()
    await press('Add New Address')
    await type('Account Number (IBAN)', 'DE88 3704 0044 0532 0130 00')
    await type('Wallet Label', 'Giro')
    await text('Enter a valid IBAN.').waitFor()
    assert.equal(await button('Add').isDisabled(), true)
    await type('Account Number (IBAN)', 'TR33 0006 1005 1978 6457 8413 26')
    await press('Add')
    await alert(/IBAN/)
    await type('Account Number (IBAN)', 'DE89 3704 0044 0532 0130 00')
    await press('Add')
    await text('Address Added').waitFor()

    await sandbox('POST', 'clock', { advance: 31 })
    await choose('Withdraw', 'EUR')
    await press('IBAN')
    await press(/^Giro Active/i)
    await type('Amount', '50')
    await press('Withdraw')
    await text('DE89370400440532013000').waitFor()
    await press('Confirm')
    await text('Please check your email').waitFor()
    await page.getByTestId('email-confirmation-input-code').fill(await mailed('withdrawal'))
    await text(/^Withdrawal Submitted/).waitFor()
    assert.equal(await balance('EUR'), '200')
  },
)

journey(
  'switches whitelisting on and off through all its sheets',
  { signedInAs: ben, ...smallPhone },
  async (app) => {
    const { page, open, phone, sandbox } = app
    const { text, field, button, type, press, alert, mailed, totp } = transferSteps(app, ben)
    const whitelisting = page.getByTestId('whitelisting-switch')
    const switchShows = (checked: boolean) => page.getByRole('switch', { checked }).waitFor()
    await open('/wallet')
    await press('Address Book')
    await whitelisting.click()
    await press('Enable')
    await text('Confirmation').waitFor()
    await phone('send', { type: 'back' })
    await switchShows(false)

    await whitelisting.click()
    await page.getByTestId('whitelisting-period-selector').click()
    await press('168h')
    await press('Enable')
    await type('Email Code', '000000')
    await type('2FA Code', await totp())
    await inSight(field('2FA Code'))
    await inSight(button('Confirm'))
    await press('Confirm')
    await alert(/Code invalid or expired/)
    await type('Email Code', await mailed('whitelisting-enable'))
    await press('Confirm')
    await press('Got it!')
    await text('The change will take effect in 7 days.').waitFor()
    assert.equal(await whitelisting.isDisabled(), true)

    await sandbox('POST', 'clock', { advance: 4 * 3600 })
    await open('/address-book/add-address?asset=xrp')
    await text(/available for withdrawals in 7 days/).waitFor()
    await type('Wallet Label', 'Office')
    await type('Address', RIPPLE)
    await type('Tag', '9001')
    await press('Add')
    await page.getByTestId('tfa-input-code').fill(await totp())
    await text('On Hold').waitFor()

    await press('Address Added')
    await whitelisting.click()
    await press('Disable')
    await text('Confirmation').waitFor()
    await type('Email Code', await mailed('whitelisting-disable'))
    await type('2FA Code', await totp())
    await press('Confirm')
    await text('Whitelisting Disabled').waitFor()
    await press('Got it!')
    await switchShows(false)
    await press('Cancel')
    await switchShows(true)
  },
)

journey('brings the next sheet up although a finger holds this one', { signedInAs: ben }, async (app) => {
  const { page, open, hold } = app
  const { text, press, button } = transferSteps(app, ben)
  await open('/wallet')
  await press('Address Book')
  await page.getByTestId('whitelisting-switch').click()
  const release = await hold('whitelisting/enable')
  await press('Enable')
  const title = await text('Choose Lock Period').boundingBox()
  assert.ok(title)
  await page.mouse.move(200, title.y)
  await page.mouse.down()
  await page.mouse.move(200, title.y + 100, { steps: 10 })
  release()
  await text('Confirmation').waitFor()
  await page.mouse.move(200, title.y + 110, { steps: 10 })
  await page.mouse.up()
  await page.waitForFunction(
    (element) => element && element.getBoundingClientRect().bottom < innerHeight,
    await button('Confirm').elementHandle(),
  )
})

journey('keeps to the feature switches', { signedInAs: ben }, async (app) => {
  const { page, open, sandbox } = app
  const { choose, text, press, sent } = transferSteps(app, ben)
  await sandbox('PATCH', 'remote-configuration', { featureWhitelisting: 'false' })
  await open('/wallet')
  await press('Address Book')
  await text('Family').waitFor()
  assert.equal(await text('Withdrawal Whitelisting').count(), 0)
  assert.deepEqual(await sent('whitelisting'), [])

  await sandbox('PATCH', 'remote-configuration', { featureAddressBook: 'false' })
  await open('/address-book')
  await page.waitForURL(/\/(home|wallet)$/)
  await choose('Withdraw', 'BTC', 'Bitcoin')
  await page.getByTestId('address-scan-button').waitFor()
  assert.equal(await page.getByTestId('address-book-button').count(), 0)
})

journey('takes no failed list for an empty one, and loses no entry', { signedInAs: ben }, async (app) => {
  const { page, open, phone, sandbox, hold } = app
  const { text, type, press, alert, totp } = transferSteps(app, ben)
  await sandbox('POST', 'answers', { path: 'address-book', status: 500, body: {} })
  await open('/wallet')
  await press('Address Book')
  await alert(/Something went wrong/)
  await press('Try Again')
  await text('Family').waitFor()

  await phone('send', { type: 'link', url: 'velmo://address-book/add-address?asset=xrp' })
  await type('Wallet Label', 'Office')
  await type('Address', RIPPLE)
  await type('Tag', '7')
  const release = await hold('address-book/create')
  await Promise.all([page.waitForRequest(/address-book\/create$/), press('Add')])
  await phone('send', { type: 'back' })
  await page.getByTestId('address-book-add-screen').waitFor({ state: 'detached' })
  release()
  await page.getByTestId('tfa-input-code').fill(await totp())
  await text('Office').waitFor()
})

journey('takes no lost answer for a refusal', { signedInAs: ben }, async (app) => {
  const { page, open, sandbox } = app
  const { text, type, press, alert, mailed, totp } = transferSteps(app, ben)
  const lose = (path: string) => sandbox('POST', 'answers', { path, act: true, status: 500 })
  async function fillIn(label: string) {
    await press('Add Address')
    await page.getByTestId('address-book-assets-screen').getByText('XRP', { exact: true }).first().click()
    await type('Wallet Label', label)
    await type('Address', RIPPLE)
    await type('Tag', '9001')
  }
  await open('/wallet')
  await press('Address Book')
  await page.getByTestId('whitelisting-switch').click()
  await press('Enable')
  await type('Email Code', await mailed('whitelisting-enable'))
  await type('2FA Code', await totp())
  // What would show the change cannot be read either: the second try finds it.
  await lose('enable/confirm')
  await lose('address-book/whitelisting')
  await press('Confirm')
  await alert(/Something went wrong/)
  await press('Confirm')
  await press('Got it!')
  await lose('enable/cancel')
  await press('Cancel')
  await page.getByRole('switch', { checked: false }).waitFor()

  await fillIn('Office')
  await press('Add')
  await lose('create/totp-auth')
  await page.getByTestId('tfa-input-code').fill(await totp())
  await press('Details: Office')
  await lose('/delete')
  await press('Delete')
  await alert(/Are you sure/, 'Delete')
  await text('Office').waitFor({ state: 'detached' })

  // Without an authenticator the entry is there at once.
  await sandbox('PATCH', `users/${ben}`, { tfa: 'disabled' })
  await fillIn('Garage')
  await lose('address-book/create')
  await press('Add')
  await text('Garage').waitFor()
})
