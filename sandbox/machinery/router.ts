/*
 * Finds the endpoint for a request and turns whatever it returns or throws into a `Reply`. `route`
 * tries the families in order, and `findEndpoint` compares verb and path with the family's routes,
 * the first match winning. Path variables reach the endpoint through its visit.
 */
import type { Endpoint, Family, Visit } from './endpoints.ts'
import { Refusal } from './refusal.ts'
import { Reply } from './reply.ts'

interface Found {
  endpoint: Endpoint
  path: Record<string, string>
}

/** Finds the way "GET config/{code}" for a request; `segment` is what a variable segment may hold. */
function findEndpoint(family: Family, method: string, path: string, segment: string): Found | undefined {
  const rest = path.slice(family.base.length).replace(/^\//, '')
  for (const [route, endpoint] of Object.entries(family.endpoints)) {
    const [verb, pattern = ''] = route.split(' ')
    if (verb !== method) continue
    // "config/{code}" becomes `config/(?<code>[\w-]+)` with the default segment, so the match
    // hands over the variable by name.
    const form = pattern.replace('.', '\\.').replace(/\{(\w+)\}/g, `(?<$1>${segment})`)
    const match = new RegExp(`^${form}$`).exec(rest)
    if (match) return { endpoint, path: { ...match.groups } }
  }
  return undefined
}

/** Lets one of the families serve a request. Whatever happens, there is an answer. */
export async function route(
  families: Family[],
  method: string,
  path: string,
  visit: Omit<Visit, 'path'>,
  segment = '[\\w-]+',
): Promise<Reply> {
  try {
    for (const family of families) {
      // The added slash keeps a base "/a/b" from claiming "/a/bc".
      if (path !== family.base && !path.startsWith(family.base + '/')) continue
      const found = findEndpoint(family, method, path, segment)
      // Without a match the next family gets its turn, so families may share a base.
      if (!found) continue
      const answer = await found.endpoint({ ...visit, path: found.path })
      if (answer instanceof Reply) return answer
      return new Reply(family.wrapped ? { result: answer ?? {} } : (answer ?? {}), {
        headers: visit.answerHeaders,
      })
    }
    throw new Refusal('endpoint_not_found')
  } catch (error) {
    // Errors other than refusals are logged here, since the client learns no more than
    // `internal_error`.
    if (!(error instanceof Refusal)) console.error(error)
    const refusal = error instanceof Refusal ? error : new Refusal('internal_error')
    return new Reply(refusal.body, { status: refusal.status, headers: visit.answerHeaders })
  }
}
