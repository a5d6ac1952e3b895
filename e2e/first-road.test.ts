import { journey } from './support/journey.ts'

journey('signs in, stays signed in after a restart, and signs out', {}, async ({ page, open }) => {
  await open()
  await page.getByRole('button', { name: 'Sign In' }).click()
  await page.getByTestId('sign-in-input-email').locator('input').fill('anna@example.com')
  await page.getByTestId('sign-in-input-password').locator('input').fill('Secret-pass-1')
  await page.getByTestId('sign-in-button-submit').click()
  await page.getByText('22605').waitFor()

  await open()
  await page.getByText('22605').waitFor()
  await page.getByText('Log Out').click()
  await page.getByRole('button', { name: 'Sign In' }).waitFor()
})
