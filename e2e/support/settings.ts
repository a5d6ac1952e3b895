import type { App } from './journey.ts'
import { requestSteps } from './requestSteps.ts'

/** The steps that the journeys through the settings share. */
export function settingsSteps({ page, open, phone, sandbox }: App) {
  const control = (testID: string) => page.getByTestId(testID).filter({ visible: true })
  const field = (testID: string) => control(testID).locator('input')
  const press = (testID: string) => control(testID).click()

  async function answer(message: string, choice = 'OK') {
    await page.getByRole('alertdialog').filter({ hasText: message }).waitFor()
    await phone('answer', choice)
  }

  return {
    ...requestSteps(sandbox),
    control,
    field,
    press,
    answer,
    back: () => phone('send', { type: 'back' }),
    shows: (testID: string, text: string) => control(testID).filter({ hasText: text }).waitFor(),

    async openSettings() {
      await open()
      await press('profile-button')
      await control('settings-screen').waitFor()
    },

    async signInAgain(email: string, password: string) {
      await press('settings-button-logout')
      await answer('log out', 'Log Out')
      await page.getByRole('button', { name: 'Sign In' }).click()
      await field('sign-in-input-email').fill(email)
      await field('sign-in-input-password').fill(password)
      await press('sign-in-button-submit')
    },
  }
}
