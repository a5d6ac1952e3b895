/*
 * Opens the settings from a fresh start of the app, and changes the user from there. Signing in
 * again begins at Log Out, so the settings must be on screen.
 */
import type { App } from './journey.ts'

/** The steps that the journeys through the settings share. */
export function settingsSteps({ open, press, fill, alert, button }: App) {
  return {
    async openSettings() {
      await open()
      await press('Profile')
      await button('Log Out').waitFor()
    },

    async signInAgain(email: string, password: string) {
      await press('Log Out')
      await alert('log out', 'Log Out')
      await press('Sign In')
      await fill('Email Address', email)
      await fill('Password', password)
      await press('Sign In')
    },
  }
}
