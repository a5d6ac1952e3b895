import { inSight, smallPhone } from '../support/inSight.ts'
import { journey } from '../support/journey.ts'

journey('the keyboard covers neither a field nor its button', smallPhone, async ({ page, open, press }) => {
  // From the start screen: by then the first look for updates, which takes the focus from a field, is over.
  await open()
  await press('Sign In')
  const password = page.getByTestId('sign-in-input-password').locator('input')
  await password.click()
  await inSight(password)
  await inSight(page.getByTestId('sign-in-button-submit'))
})
