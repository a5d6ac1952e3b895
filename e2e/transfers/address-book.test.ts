import assert from 'node:assert/strict'

import { inSight, smallPhone } from '../support/inSight.ts'
import { journey } from '../support/journey.ts'
import { transferSteps } from '../support/transfers.ts'

const anna = 'anna@example.com'
const ben = 'ben@example.com'
const RIPPLE = 'r317ea4612bf871712b32b3631d3cd7e1a'

journey('adds an address with the authenticator, and deletes it', { signedInAs: ben }, async (app) => {
  const { page, open, press, fill, sees, alert, field, text, sent } = app
  const { totp } = transferSteps(app, ben)
  await open('/wallet')
  await press('Address Book')
  await press('Add Address')
  await text('Tether').click()
  await fill('Wallet Label', 'Office')
  assert.equal(await field('Address').isEditable(), false)
  await page.getByTestId('asset-selector').click()
  await press('XRP XRP')

  await fill('Address', '0x1234')
  await press('Add')
  await alert(/valid wallet address/)
  await fill('Address', ` ${RIPPLE} `)
  await press('Add')
  await alert(/Destination Tag is missing/, 'Continue')
  await fill('Code input', await totp())
  await sees('Address Added')
  assert.deepEqual((await sent('address-book/create'))[0], {
    currency: 'xrp',
    label: 'Office',
    gate: 'ripple',
    details: { wallet_address: RIPPLE, destination_tag: null },
  })

  await press('Details: Office')
  await sees(RIPPLE)
  await press('Delete')
  await alert(/Are you sure/, 'Delete')
  await text('Office').waitFor({ state: 'detached' })
  await sees('Family')
})

journey(
  'adds a bank account from the withdrawal, and uses it once it is verified',
  { signedInAs: anna },
  async (app) => {
    const { sandbox, press, fill, sees, alert, button } = app
    const { choose, mailed, balance } = transferSteps(app, anna)
    await choose('Withdraw', 'EUR')
    await press('IBAN')
    await sees('Your address book is empty')
    await press('Add New Address')
    await fill('Account Number (IBAN)', 'DE88 3704 0044 0532 0130 00')
    await fill('Wallet Label', 'Giro')
    await sees('Enter a valid IBAN.')
    assert.equal(await button('Add').isDisabled(), true)
    await fill('Account Number (IBAN)', 'TR33 0006 1005 1978 6457 8413 26')
    await press('Add')
    await alert(/IBAN/)
    await fill('Account Number (IBAN)', 'DE89 3704 0044 0532 0130 00')
    await press('Add')
    await sees('Address Added')

    await sandbox('POST', 'clock', { advance: 31 })
    await choose('Withdraw', 'EUR')
    await press('IBAN')
    await press(/^Giro Active/i)
    await fill('Amount', '50')
    await press('Withdraw')
    await sees('DE89370400440532013000')
    await press('Confirm')
    await sees('Please check your email')
    await fill('Code input', await mailed('withdrawal'))
    await sees(/^Withdrawal Submitted/)
    assert.equal(await balance('EUR'), '200')
  },
)

journey(
  'switches whitelisting on and off through all its sheets',
  { signedInAs: ben, ...smallPhone },
  async (app) => {
    const { page, sandbox, open, press, fill, sees, alert, back, button, field } = app
    const { mailed, totp } = transferSteps(app, ben)
    const whitelisting = page.getByTestId('whitelisting-switch')
    const switchShows = (checked: boolean) => page.getByRole('switch', { checked }).waitFor()
    await open('/wallet')
    await press('Address Book')
    await whitelisting.click()
    await press('Enable')
    await sees('Confirmation')
    await back()
    await switchShows(false)

    await whitelisting.click()
    await page.getByTestId('whitelisting-period-selector').click()
    await press('168h')
    await press('Enable')
    await fill('Email Code', '000000')
    await fill('2FA Code', await totp())
    await inSight(field('2FA Code'))
    await inSight(button('Confirm'))
    await press('Confirm')
    await alert(/Code invalid or expired/)
    await fill('Email Code', await mailed('whitelisting-enable'))
    await press('Confirm')
    await press('Got it!')
    await sees('The change will take effect in 7 days.')
    assert.equal(await whitelisting.isDisabled(), true)

    await sandbox('POST', 'clock', { advance: 4 * 3600 })
    await open('/address-book/add-address?asset=xrp')
    await sees(/available for withdrawals in 7 days/)
    await fill('Wallet Label', 'Office')
    await fill('Address', RIPPLE)
    await fill('Tag', '9001')
    await press('Add')
    await fill('Code input', await totp())
    await sees('On Hold')

    await whitelisting.click()
    await press('Disable')
    await sees('Confirmation')
    await fill('Email Code', await mailed('whitelisting-disable'))
    await fill('2FA Code', await totp())
    await press('Confirm')
    await sees('Whitelisting Disabled')
    await press('Got it!')
    await switchShows(false)
    await press('Cancel')
    await switchShows(true)
  },
)

journey('brings the next sheet up although a finger holds this one', { signedInAs: ben }, async (app) => {
  const { page, open, hold, press, sees, button, text } = app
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
  await sees('Confirmation')
  await page.mouse.move(200, title.y + 110, { steps: 10 })
  await page.mouse.up()
  await page.waitForFunction(
    (element) => element && element.getBoundingClientRect().bottom < innerHeight,
    await button('Confirm').elementHandle(),
  )
})

journey('keeps to the feature switches', { signedInAs: ben }, async (app) => {
  const { page, sandbox, open, press, sees, text, sent } = app
  const { choose } = transferSteps(app, ben)
  await sandbox('PATCH', 'remote-configuration', { featureWhitelisting: 'false' })
  await open('/wallet')
  await press('Address Book')
  await sees('Family')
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
  const { page, sandbox, phone, open, hold, press, fill, sees, alert, back } = app
  const { totp } = transferSteps(app, ben)
  await sandbox('POST', 'answers', { path: 'address-book', status: 500, body: {} })
  await open('/wallet')
  await press('Address Book')
  await alert(/Something went wrong/)
  await press('Try Again')
  await sees('Family')

  await phone('send', { type: 'link', url: 'velmo://address-book/add-address?asset=xrp' })
  await fill('Wallet Label', 'Office')
  await fill('Address', RIPPLE)
  await fill('Tag', '12 3')
  const release = await hold('address-book/create')
  await Promise.all([page.waitForRequest(/address-book\/create$/), press('Add')])
  await back()
  await page.getByTestId('address-book-add-screen').waitFor({ state: 'detached' })
  release()
  await fill('Code input', await totp())
  await sees('Office')
})

journey('takes no lost answer for a refusal', { signedInAs: ben }, async (app) => {
  const { page, sandbox, open, press, fill, sees, alert, text } = app
  const { mailed, totp } = transferSteps(app, ben)
  const lose = (path: string) => sandbox('POST', 'answers', { path, act: true, status: 500 })
  async function fillIn(label: string) {
    await press('Add Address')
    await page.getByTestId('address-book-assets-screen').getByText('XRP', { exact: true }).first().click()
    await fill('Wallet Label', label)
    await fill('Address', RIPPLE)
    await fill('Tag', '9001')
  }
  await open('/wallet')
  await press('Address Book')
  await page.getByTestId('whitelisting-switch').click()
  await press('Enable')
  await fill('Email Code', await mailed('whitelisting-enable'))
  await fill('2FA Code', await totp())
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
  await fill('Code input', await totp())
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
  await sees('Garage')
})
