/*
 * Joins the parts of the simulated phone into the one object that drives it. Settings and state
 * are handed out as copies, and events go on to the listeners. `start` and `reset` end in
 * `restartApp`, which may reload the page, so what the next start needs is stored before that.
 */
import { bringToFront } from '@/device/preview/activity'
import { forgetCalls, recordedCalls } from '@/device/preview/calls'
import { answerDialog, dismissDialog, openDialogs } from '@/device/preview/dialogs'
import { sendPhoneEvent } from '@/device/preview/events'
import { incomingPath } from '@/device/preview/incomingPath'
import { forgetEverything, restartApp } from '@/device/preview/lifetime'
import { changeSettings, settings } from '@/device/preview/settings'
import { startWith } from '@/device/preview/startEvent'
import { state } from '@/device/preview/state'
import { storage } from '@/device/preview/storage'
import type { Phone } from '@/device/preview/types'

export const phone: Phone = {
  calls: recordedCalls,
  clearCalls: forgetCalls,
  settings: () => structuredClone(settings()),
  // The test is for the member and not its value, so `{ locale: null }` also drops the stored
  // language.
  set(change) {
    // The app asks for the phone's language once, and would go on in that of its first start.
    if ('locale' in change) storage.removeItem('language')
    changeSettings(change)
  },
  state: () => structuredClone(state()),
  dialogs: openDialogs,
  answer: answerDialog,
  send(event) {
    // A back press that closes a dialog goes no further; otherwise the listeners get it.
    if (event.type === 'back' && dismissDialog()) return
    if (event.type === 'link' || event.type === 'tap') bringToFront(() => sendPhoneEvent(event))
    else sendPhoneEvent(event)
  },
  start(event) {
    startWith(event)
    // The path comes from the app's own redirect, so a link restarts the app only once that has
    // been registered.
    if (event?.type === 'link') void incomingPath(event.url, true).then(restartApp)
    else restartApp()
  },
  reset() {
    forgetEverything()
    restartApp()
  },
}
