import { appPath } from '@/core/links/appPath'

/** The members of a push message's data that say where a tap leads. */
export interface PushNotificationData {
  /** A path inside the app. */
  link?: unknown
  /** JSON text of a record with `name` and `id`. */
  linkData?: unknown
}

/** The route that a push message opens, if any. Its data come from outside: they lead nowhere but into the app. */
export function getPushNotificationLink(data: PushNotificationData | null | undefined): string | undefined {
  if (isText(data?.link)) return appPath(data.link)
  if (!isText(data?.linkData)) return undefined
  const { name, id } = parseRecord(data.linkData)
  return isSegment(name) && isSegment(id) ? appPath(`/${name}/${id}`) : undefined
}

function isText(value: unknown): value is string {
  return typeof value === 'string' && value !== ''
}

function isSegment(value: unknown): value is string | number {
  return (typeof value === 'string' || typeof value === 'number') && /^[\w-]+$/.test(String(value))
}

function parseRecord(text: string): { [key: string]: unknown } {
  try {
    return Object(JSON.parse(text))
  } catch {
    return {}
  }
}
