import { email } from '@/core/forms/rules'

import { pathSegment } from '../api/BaseAPI'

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

/** An id that may stand in the path of a screen: with anything else a link could lead elsewhere. */
export function routeId(parameter: RouteParameter): string | undefined {
  try {
    return pathSegment(parameter)
  } catch {
    return undefined
  }
}

/** An asset's code, which titles and the server's refusals repeat: no other words of a link may stand there. */
export function routeAsset(parameter: RouteParameter): string | undefined {
  const text = routeText(parameter)
  return text && /^[A-Za-z0-9]{1,12}$/.test(text) ? text : undefined
}
