import { i18n, type MessageKey } from '@/i18n/i18n'
import { defaultLocale } from '@/i18n/languages'

import { config } from './config'
import { isObject } from './isObject'
import { reporter } from './reporter'
import { groupDigits } from './text/groupDigits'

type Texts = Record<string, string>

/** What an error knows, as clean texts; an unknown field is the empty text. */
export interface ErrorMeta {
  code: string
  status_code: string
  details: string | Texts
  error: string | Texts
  field: string | Texts
  /** In the language of the moment; null for a code that is never shown. */
  message: string | null
  params: Texts | ''
  /** The message in English, for error reports. */
  sentryMessage: string
}

/** The error record of an answer, or the message alone. */
export type ErrorSource = Record<string, unknown> | string | null

interface ErrorOptions {
  /** false: the server's own message stays, also where the app has a text for the code. */
  i18nEnabled?: boolean
}

/** Codes that their screens deal with themselves. */
const silentCodes = ['prepare_withdrawal', 'sumsub_error', 'custom_error']

/** Values of the server's refusals that are amounts. Any other figure stays as it comes. */
const amountParams = ['exchange_max', 'exchange_min', 'got', 'more', 'limit', 'equivalent_limit']

export class BaseError extends Error {
  readonly _: ErrorMeta

  constructor(source?: ErrorSource, options?: ErrorOptions) {
    super()
    this._ = readMeta(source, this.defaults(), options)
    this.message = this._.sentryMessage || this._.message || ''
  }

  /** Code and message key of the class, for whatever the source leaves open. */
  protected defaults(): { code: string; key?: MessageKey } {
    return { code: '' }
  }

  /** A field that is not empty, else null. */
  get<Name extends keyof ErrorMeta>(name: Name): ErrorMeta[Name] | null {
    return this._[name] || null
  }

  is(code: string): boolean {
    return this.get('code') === code
  }
}

export class UnknownError extends BaseError {
  protected override defaults() {
    return { code: 'unknown_error', key: 'errors.unknown' } as const
  }
}

export class VerificationRequiredError extends BaseError {
  protected override defaults() {
    return { code: 'verification_required', key: 'errors.verification-required' } as const
  }
}

/** A request that failed. */
export class APIError extends BaseError {}

export class NetworkError extends APIError {
  protected override defaults() {
    return { code: 'network_error', key: 'errors.network-connection' } as const
  }
}

export class NotFoundError extends APIError {
  protected override defaults() {
    return { code: 'not_found', key: 'errors.not-found' } as const
  }
}

export class TooManyRequestsError extends APIError {
  protected override defaults() {
    return { code: 'too_many_requests', key: 'api-errors.too_many_requests' } as const
  }
}

export class BlockedCloudflareFirewallError extends APIError {
  protected override defaults() {
    return { code: 'blocked_cloudflare_firewall', key: 'api-errors.blocked_cloudflare_firewall' } as const
  }
}

/** Any failure as an error object; a failure of another kind becomes the cause of an unknown error. */
export function getError(failure: unknown): BaseError {
  if (failure instanceof BaseError) return failure
  const error = new UnknownError()
  error.cause = failure
  return error
}

export function isConnectionError(error: unknown): boolean {
  return error instanceof BaseError && error.is('network_error')
}

export type FiatGateway = 'sepa' | 'swift' | 'fps'

/** Words the message of a failed request for one way of paying; hands back the same error object. */
export function withFiatErrorParams<Failure>(error: Failure, gateway: FiatGateway = 'sepa'): Failure {
  if (!(error instanceof BaseError)) return error
  const { code, params } = error._
  const values = (locale: string) => ({
    ...(params || undefined),
    account_details: accountDetails(gateway, locale),
  })
  Object.assign(error._, messagesOfCode(code, values))
  return error
}

function readMeta(
  source: ErrorSource | undefined,
  defaults: { code: string; key?: MessageKey },
  { i18nEnabled = true }: ErrorOptions = {},
): ErrorMeta {
  const record = isObject(source) ? source : {}
  const ownMessage = cleanText(record.message || undefined)
  const classMessages = defaults.key ? bothMessages(defaults.key) : { message: '', sentryMessage: '' }
  const meta: ErrorMeta = {
    code: cleanText(record.code || defaults.code),
    status_code: cleanText(record.status_code || undefined),
    details: clean(record.details),
    error: clean(record.error),
    field: clean(record.field),
    message: ownMessage || classMessages.message || cleanText(isObject(source) ? undefined : source),
    params: isObject(record.params) ? cleanRecord(record.params) : '',
    sentryMessage: classMessages.sentryMessage,
  }

  if (!i18nEnabled || !record.code) return meta

  const params = isObject(record.params) ? record.params : {}
  const known = messagesOfCode(meta.code, (locale) => ({
    account_details: accountDetails('sepa', locale),
    ...params,
  }))
  if (known) return { ...meta, ...known }
  if (silentCodes.includes(meta.code)) return { ...meta, message: null }
  if (ownMessage) return meta

  reporter.captureMessage(`Unknown API error code: ${meta.code}. Need to add a message.`, 'warning')
  return { ...meta, ...bothMessages('errors.unknown'), code: 'unknown_error' }
}

type Messages = Pick<ErrorMeta, 'message' | 'sentryMessage'>

/** The texts of a server code, or nothing when the app has none for it. */
function messagesOfCode(
  code: string,
  values: (locale: string) => Record<string, unknown>,
): Messages | undefined {
  if (!code || !i18n.t(`api-errors.${code}`)) return undefined
  const messages = bothMessages(`api-errors.${code}`, (locale) => ({
    ...withGroupedAmounts(values(locale)),
    support_email: config().supportEmail,
  }))
  // A sentence with a hole where the server left a value out says less than the general one.
  return /%\{[^{}]+\}/.test(messages.message ?? '') ? bothMessages('errors.unknown') : messages
}

function withGroupedAmounts(values: Record<string, unknown>): Record<string, unknown> {
  const amounts = amountParams
    .filter((name) => /^\d+(\.\d+)?$/.test(String(values[name])))
    .map((name) => [name, groupDigits(String(values[name]))])
  return { ...values, ...Object.fromEntries(amounts) }
}

function bothMessages(key: MessageKey, values?: (locale: string) => Record<string, unknown>): Messages {
  // The values may come from the server, which does not choose the language.
  const messageIn = (locale: string) => cleanText(i18n.t(key, { ...values?.(locale), locale }))
  return { message: messageIn(i18n.locale), sentryMessage: messageIn(defaultLocale) }
}

function accountDetails(gateway: FiatGateway, locale: string): string {
  return i18n.t(`fiat-account-details.${gateway}`, { locale })
}

function clean(value: unknown): string | Texts {
  return isObject(value) ? cleanRecord(value) : cleanText(value || undefined)
}

function cleanRecord(record: Record<string, unknown>): Texts {
  return Object.fromEntries(Object.entries(record).map(([name, item]) => [name, cleanText(item)]))
}

function cleanText(value: unknown): string {
  if (value === undefined || value === null) return ''
  return (isObject(value) ? JSON.stringify(value) : String(value)).replace(/\s{2,}/g, ' ').trim()
}
