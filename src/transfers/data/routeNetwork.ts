import { filledText, json, record, tryRead } from '@/core/api/readers'

const namedNetwork = json(record({ name: filledText }))

/** The name in the parameter `network`. Any link can write the rest of that gateway, so nothing else counts. */
export function routeNetwork(parameter: unknown): string | undefined {
  return tryRead(namedNetwork, parameter)?.name
}
