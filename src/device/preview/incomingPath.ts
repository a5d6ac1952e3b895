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
  const path = await redirect({ path: url, initial })
  // What the app leaves unchanged still has its scheme, and a web link its host. The router drops both.
  const [, scheme = '', rest = ''] = /^([a-z][a-z\d+.-]*):\/\/(.*)$/i.exec(path) ?? []
  if (!scheme) return path
  const within = /^https?$/i.test(scheme) ? rest.replace(/^[^/?#]*/, '') : rest
  return `/${within.replace(/^\/+/, '')}`
}
