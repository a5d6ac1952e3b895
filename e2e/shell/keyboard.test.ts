import { inSight, smallPhone } from '../support/inSight.ts'
import { journey } from '../support/journey.ts'

journey('the keyboard covers neither a field nor its button', smallPhone, async ({ page, open }) => {
  await open('/sign-in')
  const password = page.getByTestId('sign-in-input-password').locator('input')
  await password.click()
  await inSight(password)
  await inSight(page.getByTestId('sign-in-button-submit'))
})
