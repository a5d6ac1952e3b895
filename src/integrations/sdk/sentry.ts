import * as Sentry from '@sentry/react-native'
import type { ComponentType } from 'react'

export interface SentryClient {
  init(options: SentryOptions): void
  captureMessage(text: string, options?: SeverityLevel | MessageOptions): void
  captureException(error: unknown, options?: ExceptionOptions): void
  addBreadcrumb(breadcrumb: Breadcrumb): void
  /** null: nobody. */
  setUser(user: User | null): void
  setContext(name: string, context: { [key: string]: unknown } | null): void
  wrap<Props extends Record<string, unknown>>(component: ComponentType<Props>): ComponentType<Props>
  navigationIntegration: NavigationIntegration
}

export type SentryOptions = Pick<
  Sentry.ReactNativeOptions,
  | 'dsn'
  | 'environment'
  | 'enableNative'
  | 'debug'
  | 'maxBreadcrumbs'
  | 'beforeSend'
  | 'beforeSendTransaction'
  | 'beforeBreadcrumb'
> & { integrations: NavigationIntegration[] }

interface NavigationIntegration {
  name: string
  /** Takes the reference of the navigation container. */
  registerNavigationContainer(reference: unknown): void
}

export interface MessageOptions {
  level: SeverityLevel
  extra?: { [key: string]: unknown }
}

interface ExceptionOptions {
  tags?: { [key: string]: string }
  extra?: { [key: string]: unknown }
}

export type Breadcrumb = Sentry.Breadcrumb
export type ErrorEvent = Sentry.ErrorEvent
export type SeverityLevel = Sentry.SeverityLevel
export type TransactionEvent = Sentry.TransactionEvent
export type User = Sentry.User
export type EventHint = Parameters<NonNullable<SentryOptions['beforeSend']>>[1]

/** Its trail of touches would quote the words under the finger: balances, account numbers, codes. */
const withoutTouches = { touchEventBoundaryProps: { maxComponentTreeSize: 0 } }

export const sentry: SentryClient = {
  init: (options) => Sentry.init(options),
  captureMessage: (text, options) => void Sentry.captureMessage(text, options),
  captureException: (error, options) => void Sentry.captureException(error, options),
  addBreadcrumb: (breadcrumb) => Sentry.addBreadcrumb(breadcrumb),
  setUser: (user) => Sentry.setUser(user),
  setContext: (name, context) => Sentry.setContext(name, context),
  // The library complains of a wrapper without a client.
  wrap: (component) => (Sentry.getClient() ? Sentry.wrap(component, withoutTouches) : component),
  navigationIntegration: Sentry.reactNavigationIntegration(),
}
