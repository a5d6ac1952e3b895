import { Redirect } from 'expo-router'

/** Every path without a screen leads to the home tab. */
export function NotFoundScreen() {
  return <Redirect href="/home" />
}
