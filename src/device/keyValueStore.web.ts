/*
 * Keeps texts in the same preview storage that holds the clipboard's secure copy, so the key
 * "phone.secureCopy" is taken there.
 */
import type { KeyValueStore } from '@/device/keyValueStore'
import { call } from '@/device/preview/call'
import { storage } from '@/device/preview/storage'

export const keyValueStore: KeyValueStore = {
  get: (key) => call('keyValueStore', 'get', [key], () => storage.getItem(key)),
  set: (key, text) => call('keyValueStore', 'set', [key, text], () => storage.setItem(key, text)),
  remove: (key) => call('keyValueStore', 'remove', [key], () => storage.removeItem(key)),
}
