import { placeOf } from '@/core/links/appPath'

/** Links that lead a signed-out visitor somewhere, by the parameter that they carry. */
const rules = [
  { param: 'token', pathname: '/reset-password' },
  { param: 'referrer', pathname: '/sign-up' },
]

const signedOutScreens = ['language', 'reset-password', 'sign-in', 'sign-up', 'start', 'tfa']

/** Whether a path leads to one of the screens before sign-in. */
export function isSignedOutPath(path: string): boolean {
  const [screen = ''] = path.replace(/^\//, '').split(/[/?]/)
  return signedOutScreens.includes(screen)
}

export interface SignedOutLink {
  pathname: string
  params: Record<string, string>
}

export function getLoggedOutLink(target: string): SignedOutLink | undefined {
  const query = new URLSearchParams(/\?(.*)/.exec(target)?.[1] ?? '')
  const rule = rules.find(({ param }) => query.get(param))
  const value = rule && query.get(rule.param)
  return rule && value ? { pathname: rule.pathname, params: { [rule.param]: value } } : undefined
}

/** A link to one of the ways in. Kept until after the sign-in, it would come too late. */
export function getEntranceLink(target: string): SignedOutLink | undefined {
  const place = placeOf(target)
  const isEntrance = ['sign-in', 'sign-up', 'reset-password'].includes(place)
  return isEntrance ? { pathname: `/${place}`, params: {} } : undefined
}
