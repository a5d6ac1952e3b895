import { email } from '@/core/forms/rules'

/** A route parameter may come from a link, which can also name it twice or leave it empty. */
type RouteParameter = string | string[] | undefined

export function routeText(parameter: RouteParameter): string | undefined {
  return typeof parameter === 'string' && parameter !== '' ? parameter : undefined
}

/** An address to be shown: no other words of a link may stand there. */
export function routeEmail(parameter: RouteParameter): string | undefined {
  const text = routeText(parameter)
  return email.isValidSync(text) ? text : undefined
}
