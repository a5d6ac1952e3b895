/*
 * Checks the two kinds of update: one that is installed over the air and blocks the app meanwhile,
 * and a store version that is merely offered and can be skipped.
 */
import { journey } from '../support/journey.ts'

journey(
  'an over-the-air update is installed before the app can be used',
  { phone: { update: true, faults: { 'updates.restart': 'hang' } } },
  async ({ page, phone, open, press }) => {
    await open()
    await page.getByText('Updating... Please wait').waitFor()
    // The restart hangs, so the update stays unfinished. Starting through a link must not be a way
    // past the notice.
    await phone('start', { type: 'link', url: 'velmo://sign-up?referrer=IRIS109' })
    await page.getByText('Updating... Please wait').waitFor()
    // With the fault lifted, the next launch can complete the restart and reach the start screen.
    await phone('set', { faults: {} })
    await open()
    await press('Sign In')
    await page.getByTestId('sign-in-input-email').waitFor()
  },
)

journey(
  'a newer version in the store is offered, and can wait',
  { signedInAs: 'ben@example.com', phone: { schemes: ['https'] } },
  async ({ page, sandbox, open, press, alert }) => {
    // The project settings travel as a JSON string inside the remote configuration, so they are
    // serialised separately from the request body.
    const projectConfig = JSON.stringify({ storeVersion: '1.10.0', storeUpdateVisible: true })
    await sandbox('PATCH', 'remote-configuration', { projectConfig })
    await open()
    await press('Update Now')
    // Without the store's own app its page opens.
    await alert('https://play.google.com/store/apps/details?id=com.velmo.app', 'Close')
    await press('Skip')
    await page.getByTestId('store-update').waitFor({ state: 'detached' })
  },
)
