import { record } from '@/device/preview/calls'

import type {
  Breadcrumb,
  ErrorEvent,
  MessageOptions,
  SentryClient,
  SentryOptions,
  SeverityLevel,
  User,
} from './sentry'

/** Set by `init`; without it nothing is sent, so nothing is recorded. */
let options: SentryOptions | undefined
let user: User | null = null
let contexts: NonNullable<ErrorEvent['contexts']> = {}
let breadcrumbs: Breadcrumb[] = []

export const sentry: SentryClient = {
  init(given) {
    const { beforeSend, beforeSendTransaction, beforeBreadcrumb, integrations, ...plain } = given
    record('sentry', 'init', [{ ...plain, integrations: integrations.map(({ name }) => name) }])
    options = given
  },
  captureMessage: (text, given) =>
    void send('captureMessage', { message: text, level: 'info', ...messageOptions(given) }, undefined),
  captureException(error, given) {
    const { name, message } = error instanceof Error ? error : { name: 'Error', message: String(error) }
    const exception = { values: [{ type: name, value: message }] }
    void send('captureException', { exception, level: 'error', ...given }, error)
  },
  addBreadcrumb(breadcrumb) {
    const kept = options?.beforeBreadcrumb ? options.beforeBreadcrumb({ ...breadcrumb }) : breadcrumb
    if (!options || !kept) return
    record('sentry', 'addBreadcrumb', [kept])
    breadcrumbs = [...breadcrumbs, kept].slice(-(options.maxBreadcrumbs ?? 100))
  },
  setUser(next) {
    if (options) record('sentry', 'setUser', [next])
    user = next
  },
  setContext(name, context) {
    if (options) record('sentry', 'setContext', [name, context])
    contexts = { ...contexts, [name]: context ?? undefined }
  },
  wrap: (component) => component,
  navigationIntegration: { name: 'ReactNavigation', registerNavigationContainer() {} },
}

async function send(operation: string, content: Partial<ErrorEvent>, originalException: unknown) {
  if (!options) return
  const event: ErrorEvent = structuredClone({
    type: undefined,
    ...content,
    contexts,
    breadcrumbs,
    ...(user ? { user } : {}),
  })
  const sent = options.beforeSend ? await options.beforeSend(event, { originalException }) : event
  if (!sent) return
  // Each breadcrumb has its own record already.
  const { breadcrumbs: trail, ...rest } = sent
  record('sentry', operation, [rest])
}

function messageOptions(given: SeverityLevel | MessageOptions | undefined): Partial<ErrorEvent> {
  return typeof given === 'string' ? { level: given } : { ...given }
}
