import type { Redirect } from '@/device/incomingLinks'

let register: (redirect: Redirect) => void = () => {}
const registered = new Promise<Redirect>((resolve) => {
  register = resolve
})

export function registerRedirect(redirect: Redirect): void {
  register(redirect)
}

/** The path in the app that a link opens; `initial`: it starts the app. */
export async function incomingPath(url: string, initial: boolean): Promise<string> {
  const redirect = await registered
  return redirect({ path: url, initial })
}
