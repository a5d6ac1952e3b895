import { journey, type App } from './support/journey.ts'

const link = 'velmo://settings/language'
const linkedScreen = ({ page }: App) => page.getByTestId('settings-language-screen').waitFor()
const wallet = ({ page }: App) => page.getByTestId('profile-button').first().waitFor()

/** Ends when the app knows where the link leads. */
async function startThrough(url: string, { page, phone }: App) {
  await phone('start', { type: 'link', url })
  await page.waitForFunction(() => localStorage.getItem('url') !== null)
}

journey(
  'a link opens its place while the app runs, and only then',
  { signedInAs: 'ben@example.com' },
  async (app) => {
    const { phone, open } = app
    await open()
    await wallet(app)
    // The attribution service names the same place a moment later.
    await phone('send', { type: 'link', url: link, deepLink: { deep_link_value: 'settings_language' } })
    await linkedScreen(app)
    await phone('send', { type: 'back' })
    await wallet(app)
    await open()
    await wallet(app)
  },
)

journey(
  'a link that starts the app waits for the lock, but not for a dead attribution service',
  { signedInAs: 'ben@example.com', phone: { biometrics: 'fingerprint', faults: { appsFlyer: 'hang' } } },
  async (app) => {
    const { page, open } = app
    await open()
    await page.getByTestId('biometric-offer').waitFor()
    await startThrough(link, app)
    await page.getByRole('button', { name: 'Not Now' }).click()
    await linkedScreen(app)
  },
)

journey('a link is kept until the sign-in, and opens once', {}, async (app) => {
  const { page, open } = app
  await open()
  await page.getByTestId('start-screen').waitFor()
  await startThrough(link, app)
  await page.getByRole('button', { name: 'Sign In' }).click()
  await page.getByTestId('sign-in-input-email').locator('input').fill('anna@example.com')
  await page.getByTestId('sign-in-input-password').locator('input').fill('Secret-pass-1')
  await page.getByTestId('sign-in-button-submit').click()
  await linkedScreen(app)
  await open()
  await wallet(app)
})
