import { BlockedCloudflareFirewallError } from '@/core/errors'
import { isObject } from '@/core/isObject'
import { redact, redactString } from '@/core/redact'
import type { Breadcrumb, ErrorEvent, EventHint, TransactionEvent } from '@/integrations/sdk/sentry'

const filtered = '[Filtered]'

/** Headers and query values that are secrets whatever they look like. */
const secretNames = new Set([
  'authorization',
  'cf-access-client-id',
  'cf-access-client-secret',
  'cookie',
  'set-cookie',
  'token',
  'x-vl-sid',
  'x-vl-sid-temp',
])

// A link inside a link arrives percent-encoded.
const tokenInAddress = /(^|[?&#]|%3F|%26|%23)token(=|%3D)(?:(?!%26|%23)[^&#\s"'\\])+/gi

/** What a phone without a connection makes of a remote-configuration fetch. */
const offlineCodes = ['Code=-1005', 'Code=-1009', 'Code=-1001']

/** What of an error report may leave the phone; null: nothing. */
export function scrubEvent(event: ErrorEvent, hint: EventHint): ErrorEvent | null {
  const { originalException } = hint
  if (originalException instanceof BlockedCloudflareFirewallError) return null
  const messages = [
    messageOf(originalException),
    ...(event.exception?.values ?? []).map(({ value }) => value),
  ]
  if (messages.some(isOfflineFetch)) return null

  const { request, exception, threads, breadcrumbs, message } = event
  return {
    ...event,
    ...(message && { message: scrubText(message) }),
    ...(request && { request: scrubRequest(request) }),
    ...(exception && {
      exception: {
        values: exception.values?.map((item) => ({
          ...item,
          ...(item.value && { value: scrubText(item.value) }),
          ...(item.stacktrace && { stacktrace: scrub(item.stacktrace) }),
        })),
      },
    }),
    ...(threads && { threads: scrub(threads) }),
    ...(breadcrumbs && { breadcrumbs: breadcrumbs.map(scrubBreadcrumb) }),
    ...scrubMembers(event, ['logentry', 'tags', 'extra', 'contexts', 'user']),
  }
}

export function scrubTransaction(event: TransactionEvent): TransactionEvent {
  const { request, spans } = event
  return {
    ...event,
    ...(request && { request: scrubRequest(request) }),
    ...(spans && { spans: spans.map((span) => Object.assign(span, { data: scrub(span.data) })) }),
    ...scrubMembers(event, ['tags', 'extra', 'contexts', 'user']),
  }
}

export function scrubBreadcrumb(breadcrumb: Breadcrumb): Breadcrumb {
  const { message, data } = breadcrumb
  const { request_headers, ...rest } = data ?? {}
  return {
    ...breadcrumb,
    ...(message && { message: scrubText(message) }),
    ...(data && { data: scrub(rest) }),
  }
}

/** The address alone: headers, cookies and bodies of requests stay on the phone. */
function scrubRequest({ url, query_string, method }: NonNullable<ErrorEvent['request']>) {
  return { method, url: scrub(url), query_string: scrub(query_string) }
}

function scrubMembers<Event extends object, Name extends keyof Event>(event: Event, names: Name[]) {
  const present = names.filter((name) => event[name] !== undefined)
  return Object.fromEntries(present.map((name) => [name, scrub(event[name])]))
}

function scrubText(text: string): string {
  return redactString(text).replace(tokenInAddress, `$1token$2${filtered}`)
}

/** A copy without secrets at any depth, be it in a text, under a telling name or in a pair of name and value. */
function scrub<Value>(value: Value): Value {
  return withoutSecrets(redact(value)) as Value
}

function withoutSecrets(value: unknown): unknown {
  if (typeof value === 'string') return scrubText(value)
  if (typeof value !== 'object' || value === null) return value
  if (Array.isArray(value)) {
    const [name, ...rest] = value
    return isSecretName(name) && rest.length === 1 ? [name, filtered] : value.map(withoutSecrets)
  }
  return Object.fromEntries(
    Object.entries(value).map(([name, item]) => [name, isSecretName(name) ? filtered : withoutSecrets(item)]),
  )
}

function isSecretName(name: unknown): boolean {
  return typeof name === 'string' && secretNames.has(name.toLowerCase())
}

function messageOf(error: unknown): unknown {
  return isObject(error) ? error.message : undefined
}

function isOfflineFetch(message: unknown): boolean {
  return (
    typeof message === 'string' &&
    message.includes('[remoteConfig/') &&
    offlineCodes.some((code) => message.includes(code))
  )
}
