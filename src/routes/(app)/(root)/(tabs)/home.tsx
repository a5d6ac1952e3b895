import { Redirect } from 'expo-router'

/** The wallet is what people own, so it is their home. */
export default function Home() {
  return <Redirect href="/wallet" />
}
