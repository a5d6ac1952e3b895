/*
 * Plays AppsFlyer on the web. Phone events and the first start feed the handler sets, and report
 * calls the handlers on a later turn of the event loop. init calls the ready handlers once its own
 * call has resolved, so onReady must be subscribed before that.
 */
import { call } from '@/device/preview/call'
import { record } from '@/device/preview/calls'
import { onPhoneEvent } from '@/device/preview/events'
import { startEvent } from '@/device/preview/startEvent'

import type { AppsFlyer, ConversionData, DeepLinkResult } from './appsFlyer'

const deepLinkHandlers = new Set<(result: DeepLinkResult) => void>()
const conversionHandlers = new Set<(data: ConversionData) => void>()
const readyHandlers = new Set<() => void>()
/**
 * Stays true once set, so a later start does not report the start event again.
 */
let started = false

// Nothing is queued: an event that has no subscriber by the time its timer fires goes unheard.
onPhoneEvent('link', ({ deepLink }) => report(deepLinkHandlers, { deepLink }))
onPhoneEvent('deepLink', ({ deepLink }) => report(deepLinkHandlers, { deepLink }))
onPhoneEvent('conversion', ({ data }) => report(conversionHandlers, data))

export const appsFlyer: AppsFlyer = {
  onDeepLink: (handler) => subscribe('onDeepLink', deepLinkHandlers, handler),
  onConversion: (handler) => subscribe('onConversion', conversionHandlers, handler),
  onReady: (handler) => subscribe('onReady', readyHandlers, handler),
  async init(options) {
    await call('appsFlyer', 'init', [options], () => {})
    readyHandlers.forEach((handler) => handler())
  },
  getInstallId: () => call('appsFlyer', 'getInstallId', [], () => '1733-1'),
  setCustomerId: (id) => call('appsFlyer', 'setCustomerId', [id], () => {}),
  setCustomData: (data) => call('appsFlyer', 'setCustomData', [data], () => {}),
  setPushToken: (token) => call('appsFlyer', 'setPushToken', [token], () => {}),
  start: () =>
    call('appsFlyer', 'start', [], () => {
      if (started) return
      started = true
      const event = startEvent()
      if (event?.type === 'link') report(deepLinkHandlers, { deepLink: event.deepLink })
      if (event?.type === 'conversion') report(conversionHandlers, event.data)
    }),
  logEvent: (name, values) => call('appsFlyer', 'logEvent', [name, values], () => {}),
}

function subscribe<T>(operation: string, handlers: Set<T>, handler: T): () => void {
  record('appsFlyer', operation)
  handlers.add(handler)
  // Set.delete returns a boolean; void drops it to fit the declared return type.
  return () => void handlers.delete(handler)
}

/** The service answers after a moment, never within the call. */
function report<T>(handlers: Set<(value: T) => void>, value: T) {
  // The set is read when the timer fires: a handler removed meanwhile is not called, one added
  // meanwhile is.
  setTimeout(() => handlers.forEach((handler) => handler(value)))
}
