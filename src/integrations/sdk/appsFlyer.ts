/*
 * Wraps the AppsFlyer library in promises and typed subscriptions, and brings its messages into
 * one form before handlers see them. init waits for the library and then calls the ready handlers;
 * since manualStart is set, the session waits for start. Subscribe to onReady before init, as
 * handlers added later are not called for it.
 */
import library from 'react-native-appsflyer'

import { isObject } from '@/core/isObject'

export interface AppsFlyer {
  /** One result for each start through a link, also when the service knows nothing of it. */
  onDeepLink(handler: (result: DeepLinkResult) => void): () => void
  /** Where the installation came from. */
  onConversion(handler: (data: ConversionData) => void): () => void
  /** The session may start. */
  onReady(handler: () => void): () => void
  init(options: { devKey: string; appId: string; debug: boolean }): Promise<void>
  getInstallId(): Promise<string>
  setCustomerId(id: string): Promise<void>
  setCustomData(data: { [key: string]: string }): Promise<void>
  setPushToken(token: string): Promise<void>
  start(): Promise<void>
  logEvent(name: string, values: { [key: string]: unknown }): Promise<void>
}

export interface DeepLinkResult {
  deepLink?: DeepLink
}

interface DeepLink {
  link?: string
  deep_link_value?: string
  tid?: string
}

export type ConversionData = { [key: string]: unknown }

/**
 * A Set, so the same function registered twice runs once and one unsubscribe removes it.
 */
const readyHandlers = new Set<() => void>()

export const appsFlyer: AppsFlyer = {
  onDeepLink: (handler) =>
    // Without a link the library sends a sentence in place of the data.
    library.onDeepLink(({ data }) => handler(isObject(data) ? { deepLink: data } : {})),

  onConversion: (handler) =>
    library.onInstallConversionData(({ status, data }) => {
      // A failed report is dropped without a call to the handler, so a subscriber cannot count on
      // an answer.
      if (status !== 'success' || !isObject(data)) return
      // Android says "true", iOS and the documentation a flag.
      handler({ ...data, is_first_launch: String(data.is_first_launch) === 'true' })
    }),

  onReady(handler) {
    readyHandlers.add(handler)
    return () => readyHandlers.delete(handler)
  },

  async init({ devKey, appId, debug }) {
    await library.initSdk({
      devKey,
      appId,
      isDebug: debug,
      onDeepLinkListener: true,
      onInstallConversionDataListener: true,
      manualStart: true,
    })
    readyHandlers.forEach((handler) => handler())
  },

  getInstallId: () =>
    new Promise((resolve, reject) => {
      // The library reports through an error-first callback; a truthy error rejects the promise.
      library.getAppsFlyerUID((error, id) => (error ? reject(error) : resolve(id)))
    }),
  setCustomerId: (id) => done((resolve) => library.setCustomerUserId(id, resolve)),
  setCustomData: (data) => done((resolve) => library.setAdditionalData(data, resolve)),
  setPushToken: (token) => done((resolve) => library.updateServerUninstallToken(token, resolve)),
  // Nothing is awaited: resolved means that the start was requested, not that the session is
  // running.
  async start() {
    library.startSdk()
  },
  async logEvent(name, values) {
    await library.logEvent(name, values)
  },
}

/**
 * Makes a promise of a library method that takes a callback. The inner arrow drops the library's
 * answer, so the promise carries no value; it settles once the callback comes or run throws.
 */
function done(run: (resolve: () => void) => void): Promise<void> {
  return new Promise((resolve) => run(() => resolve()))
}
