import { endedSessions } from './storage/secureStorage'

const running = new Map<string, Promise<unknown>>()

/**
 * For a request whose sheet can be dragged away and opened again: confirmed once more while it is under way, it is
 * not sent again, and both sheets get the one answer.
 */
export function joinRunning(name: string, send: () => Promise<unknown>): Promise<unknown> {
  const key = `${endedSessions()}/${name}`
  const request = running.get(key) ?? send().finally(() => running.delete(key))
  running.set(key, request)
  return request
}
